using System.Globalization;

namespace Nimbril;

/// <summary>Counts what is still to come, and calls back once when nothing is, after its owner has asked.</summary>
public sealed class WaitList
{
    private int _waitCount;
    private bool _isReady;
    private Callback? _doneCallback;

    public void Increase() => _waitCount++;

    public void Decrease()
    {
        if (--_waitCount == 0 && _isReady)
            Finish();
    }

    public void Check(Callback? doneCallback)
    {
        _doneCallback = doneCallback;
        _isReady = true;
        if (_waitCount == 0)
            Finish();
    }

    private void Finish()
    {
        _isReady = false;
        _doneCallback?.Invoke();
    }

    public bool IsDone() => _waitCount == 0;

    public override string ToString() => _waitCount.ToString(CultureInfo.InvariantCulture);
}
