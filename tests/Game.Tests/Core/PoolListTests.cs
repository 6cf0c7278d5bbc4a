/*
 * Tests PoolList, a list that recycles its nodes. Get hands out a node, Add puts it in the list,
 * and Traverse visits the items and removes those for which the callback returns true. Added items
 * are pending until a walk takes them in, and removed ones become free for Get. The helpers Add
 * and Walk wrap these steps, so the tests deal in ids.
 */
using System.Collections.Generic;
using Nimbril;
using Xunit;

namespace Tests.Core;

public class PoolListTests
{
    private sealed class Item
    {
        public int Id;
    }

    private readonly PoolList<Item> _list = new();

    private void Add(params int[] ids)
    {
        foreach (var id in ids)
        {
            var node = _list.Get();
            // A recycled node still carries its old id, so it has to be set each time.
            node.Value.Id = id;
            _list.Add(node);
        }
    }

    private List<int> Walk(params int[] removed)
    {
        var seen = new List<int>();
        _list.Traverse(item =>
        {
            seen.Add(item.Id);
            return System.Array.IndexOf(removed, item.Id) >= 0;
        });
        return seen;
    }

    [Theory]
    [InlineData(new int[0], new[] { 1, 2, 3, 4, 5 })]
    [InlineData(new[] { 1, 2 }, new[] { 3, 4, 5 })]
    [InlineData(new[] { 2, 3 }, new[] { 1, 4, 5 })]
    [InlineData(new[] { 4 }, new[] { 1, 2, 3, 5 })]
    [InlineData(new[] { 1, 3, 4 }, new[] { 2, 5 })]
    [InlineData(new[] { 1, 2, 3, 4 }, new[] { 5 })]
    public void Removal_keeps_order_and_the_list_stays_usable(int[] removed, int[] left)
    {
        Add(1, 2, 3, 4);
        Assert.Equal([1, 2, 3, 4], Walk(removed));
        // Adding after a removal tests the end of the list: once 4 is removed, 5 must be linked
        // behind 3 or the next walk would miss it.
        Add(5);
        Assert.Equal(left, Walk());
        Assert.Equal(left.Length, _list.Count);
    }

    [Fact]
    public void What_is_added_during_a_walk_is_visited_at_the_next_one_after_the_others()
    {
        Add(1, 2);
        var seen = new List<int>();
        _list.Traverse(item =>
        {
            seen.Add(item.Id);
            if (item.Id == 1)
                Add(3);
            return false;
        });
        Assert.Equal([1, 2], seen);
        Assert.Equal([1, 2, 3], Walk());
    }

    [Fact]
    public void Clear_returns_live_then_pending_and_the_oldest_free_node_is_reused_first()
    {
        Add(1, 2);
        // This walk makes 1 and 2 live, while 3, added after it, is still pending when Clear runs.
        Walk();
        Add(3);
        var returned = new List<int>();
        _list.ReturnCallback = item => returned.Add(item.Id);
        _list.Clear();
        Assert.True(_list.IsEmpty);
        Assert.Equal([1, 2, 3], returned);
        // Old ids show which node comes back: the three returned ones in the order of their
        // return, then a new one with id 0.
        Assert.Equal([1, 2, 3, 0], new[] { _list.Get().Value.Id, _list.Get().Value.Id, _list.Get().Value.Id, _list.Get().Value.Id });
    }
}
