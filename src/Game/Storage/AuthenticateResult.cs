namespace Nimbril.SavedGame;

public delegate void AuthenticateCallback(AuthenticateResult result);

public enum AuthenticateResult
{
    Success = 0,
    Failed,
    RequestTimeout,
}
