using System.Collections.Generic;

namespace Nimbril;

/// <content>Its neighbours of the same colour, as the search for matches links them.</content>
public sealed partial class Car
{
    private Link4<Car> _neighbours = null!;

    /// <summary>Could match when the search began.</summary>
    public bool Matchable { get; set; }

    /// <summary>What met in it before the search cut the runs.</summary>
    public LinkType MatchingLinkType { get; set; }

    /// <summary>Flies itself into the special car that its match makes.</summary>
    public bool Merged { get; set; }

    public LinkType LinkType => _neighbours.LinkType;

    public int NeighbourCount => _neighbours.NeighbourCount;

    public int LeftLinkCount => _neighbours.LeftLinkCount;

    public int UpLinkCount => _neighbours.UpLinkCount;

    public int RightLinkCount => _neighbours.RightLinkCount;

    public int DownLinkCount => _neighbours.DownLinkCount;

    public bool HasNeighbourLeft => _neighbours.Left is not null;

    public bool HasNeighbourUp => _neighbours.Up is not null;

    public bool HasNeighbourRight => _neighbours.Right is not null;

    public bool HasNeighbourDown => _neighbours.Down is not null;

    public void GetLeftLinkData(List<Car> list) => _neighbours.GetLeftLinkData(list);

    public void GetRightLinkData(List<Car> list) => _neighbours.GetRightLinkData(list);

    public void GetUpLinkData(List<Car> list) => _neighbours.GetUpLinkData(list);

    public void GetDownLinkData(List<Car> list) => _neighbours.GetDownLinkData(list);

    public bool HasLink(Car other) => _neighbours.HasLink(other._neighbours);

    public void RemoveLinks() => _neighbours.RemoveLinks();

    public void TryLink(Car other)
    {
        if (Cell is not { } here || other.Cell is not { } there)
            return;
        switch (there.Row - here.Row, there.Column - here.Column)
        {
            case (0, 1): _neighbours.LinkRight(other._neighbours); break;
            case (0, -1): _neighbours.LinkLeft(other._neighbours); break;
            case (1, 0): _neighbours.LinkDown(other._neighbours); break;
            case (-1, 0): _neighbours.LinkUp(other._neighbours); break;
        }
    }

    /// <summary>Cuts cars on the left from what is on their right; the others likewise.</summary>
    public static void UnlinkLeft(List<Car> cars)
    {
        foreach (var car in cars)
        {
            if (car.HasNeighbourRight)
                car._neighbours.UnlinkRight();
        }
    }

    public static void UnlinkRight(List<Car> cars)
    {
        foreach (var car in cars)
        {
            if (car.HasNeighbourLeft)
                car._neighbours.UnlinkLeft();
        }
    }

    public static void UnlinkUp(List<Car> cars)
    {
        foreach (var car in cars)
        {
            if (car.HasNeighbourDown)
                car._neighbours.UnlinkDown();
        }
    }

    public static void UnlinkDown(List<Car> cars)
    {
        foreach (var car in cars)
        {
            if (car.HasNeighbourUp)
                car._neighbours.UnlinkUp();
        }
    }
}
