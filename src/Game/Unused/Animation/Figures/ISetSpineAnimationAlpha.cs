namespace Nimbril;

public interface ISetSpineAnimationAlpha
{
    float Alpha { get; }

    void OnSetAlpha(float alpha);
}
