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

    private readonly PoolList<Item> list = new();

    private void Add(params int[] ids)
    {
        foreach (var id in ids)
        {
            var node = list.Get();
            node.Value.Id = id;
            list.Add(node);
        }
    }

    private List<int> Walk(params int[] removed)
    {
        var seen = new List<int>();
        list.Traverse(item =>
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
    public void RemovalKeepsOrderAndTheListStaysUsable(int[] removed, int[] left)
    {
        Add(1, 2, 3, 4);
        Assert.Equal([1, 2, 3, 4], Walk(removed));
        Add(5);
        Assert.Equal(left, Walk());
        Assert.Equal(left.Length, list.Count);
    }

    [Fact]
    public void WhatIsAddedDuringAWalkIsVisitedAtTheNextOneAfterTheOthers()
    {
        Add(1, 2);
        var seen = new List<int>();
        list.Traverse(item =>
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
    public void ClearReturnsLiveThenPendingAndTheOldestFreeNodeIsReusedFirst()
    {
        Add(1, 2);
        Walk();
        Add(3);
        var returned = new List<int>();
        list.ReturnCallback = item => returned.Add(item.Id);
        list.Clear();
        Assert.True(list.IsEmpty);
        Assert.Equal([1, 2, 3], returned);
        Assert.Equal([1, 2, 3, 0], new[] { list.Get().Value.Id, list.Get().Value.Id, list.Get().Value.Id, list.Get().Value.Id });
    }
}
