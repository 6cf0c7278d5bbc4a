/*
 * Wraps a DecisionHelper and limits how often its random choice repeats. Select keeps the last
 * random choice and the length of its run; the other methods pass straight through to the helper.
 */
namespace Nimbril;

/// <summary>A <see cref="DecisionHelper"/> that gives a choice at most this many times in a row while there is another.</summary>
public class DecisionHelperAdapter(int count, int maxSame)
{
    private readonly DecisionHelper _decisionHelper = new(count);
    private readonly int _maxSame = maxSame;
    private int _lastChoice = -1;
    private int _sameCount;

    public bool HasChoice() => _decisionHelper.HasChoice();

    public bool IsChoiceEnabled(int index) => _decisionHelper.IsChoiceEnabled(index);

    public void SetChoiceEnabled(int index, bool enabled) => _decisionHelper.SetChoiceEnabled(index, enabled);

    public void RemoveChoice(int index) => _decisionHelper.RemoveChoice(index);

    public float GetWeight(int index) => _decisionHelper.GetWeight(index);

    public void SetWeight(int index, float weight) => _decisionHelper.SetWeight(index, weight);

    public void Push(int choice) => _decisionHelper.Push(choice);

    public int Select()
    {
        // A preferred choice goes out at once and leaves the run untouched, so it is neither
        // limited nor counted.
        var choice = _decisionHelper.GetPreferredChoice();
        if (choice >= 0)
            return choice;
        choice = _decisionHelper.GetRandomChoice();
        if (choice < 0)
            return choice;
        if (choice == _lastChoice)
        {
            // With a limit of 2 and choice 3 drawn each time, the first two calls return 3, and
            // the third draws again without it.
            if (_sameCount < _maxSame)
            {
                _sameCount++;
                return choice;
            }
            choice = _decisionHelper.GetRandomChoice(excludeChoice: choice);
            // No other choice is left, so the last one repeats past the limit.
            if (choice < 0)
                return _lastChoice;
        }
        _lastChoice = choice;
        _sameCount = 1;
        return choice;
    }
}
