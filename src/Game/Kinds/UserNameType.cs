public enum UserNameType
{
    None = -1,
    Default,
    Silver,
    Golden,
}
