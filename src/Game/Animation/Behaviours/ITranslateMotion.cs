/*
 * Contract for something that moves in and out, each with an optional callback.
 */
namespace Nimbril;

public interface ITranslateMotion
{
    void MoveIn(Callback? onComplete = null);

    void MoveOut(Callback? onComplete = null);
}
