namespace Nimbril;

public enum VibrateType
{
    Default = 0,
    Pop,
    Peek,
    Nope,
}
