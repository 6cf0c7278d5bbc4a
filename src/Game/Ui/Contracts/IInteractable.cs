namespace Pellwright;

public interface IInteractable
{
    bool Interactable { get; set; }
}
