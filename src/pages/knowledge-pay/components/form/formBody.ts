/** What a row of a form hands to the control in its body. */
export interface FormBodyProps {
  title?: string
  value?: any
  placeholder?: string
  readonly?: boolean
  disabled?: boolean
  deletable?: boolean
  maxlength?: number
  maxCount?: number
}
