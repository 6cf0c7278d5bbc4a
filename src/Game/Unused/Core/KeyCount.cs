/*
 * Pairs a key with a count, both fixed at construction.
 */
namespace Nimbril;

public class KeyCount<T>(T key, int count)
{
    private readonly T _key = key;
    private readonly int _count = count;

    public T Key => _key;

    public int Count => _count;
}
