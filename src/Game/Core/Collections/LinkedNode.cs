namespace Nimbril;

public class LinkedNode<T> where T : new()
{
    private T _value;
    private LinkedNode<T>? _next;

    public LinkedNode() => _value = new T();

    public LinkedNode(T value) => _value = value;

    public T Value
    {
        get => _value;
        set => _value = value;
    }

    public LinkedNode<T>? Next
    {
        get => _next;
        set => _next = value;
    }
}
