public enum BorderType
{
    None = -1,
    Default,
    Silver,
    Golden,
}
