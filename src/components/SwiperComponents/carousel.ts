/*
 * Builds a Swiper with autoplay and pagination registered and their styles loaded, so that
 * callers, and tests that mock it, need only this module.
 */
import Swiper from 'swiper'
import { Autoplay, Pagination } from 'swiper/modules'
import type { SwiperOptions } from 'swiper/types'
import 'swiper/css'
import 'swiper/css/pagination'

export type { SwiperOptions }
export type Carousel = Swiper

/**
 * Options are spread last, so a caller's own `modules` would replace these two.
 */
export const createCarousel = (element: HTMLElement, options: SwiperOptions): Carousel =>
  new Swiper(element, { modules: [Autoplay, Pagination], ...options })
