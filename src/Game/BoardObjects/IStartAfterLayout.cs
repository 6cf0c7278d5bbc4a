namespace Nimbril;

/// <summary>Comes to life once everything is in place.</summary>
public interface IStartAfterLayout
{
    void OnStart();
}
