namespace Nimbril.SavedGame;

public enum AuthenticateResult
{
    Success = 0,
    Failed,
    RequestTimeout,
}
