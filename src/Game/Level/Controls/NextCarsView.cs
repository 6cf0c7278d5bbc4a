/*
 * Lays out the front of the queue as a row of pictures and animates its shifts. Pop and push
 * events only count the shift in _steps; NextMoveCarsChanged then runs Show, which turns the count
 * into movement and resets it. A shift must therefore be counted before the change is announced.
 * Pictures are created on demand and reused, with the surplus hidden.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The cars that come next, as many as the player may see. They move up when one leaves or pushes in.</summary>
public sealed class NextCarsView : Component
{
    /// <summary>Of the largest car, in heights of the view.</summary>
    private const float CarSize = 1.28f;

    private const float Margin = 10;
    private const float MoveTime = 0.25f;

    private readonly List<Image> _cars = [];

    /// <summary>How many places the queue has gone on since it was last shown.</summary>
    private int _steps;

    protected override void OnStarted()
    {
        MainGameEvent.AddListener<MoveCarData>(MainGameEventID.PopMoveCar, _ => _steps++);
        MainGameEvent.AddListener<MoveCarData>(MainGameEventID.PushMoveCar, _ => _steps--);
        MainGameEvent.AddListener(MainGameEventID.NextMoveCarsChanged, Show);
    }

    public void Resize(float width, float height)
    {
        gameObject.Sized(width, height);
        if (_cars.Count > 0)
            Show();
    }

    private void Show()
    {
        var cars = MainGame.Instance.NextMoveCars;
        var count = Math.Min(cars.Count, MainGame.Instance.ShownNextCars);
        while (_cars.Count < count)
            _cars.Add(gameObject.RectChild("Car").Image(Color.White).GetComponent<Image>()!);
        // Dividing by NextCarCount at least keeps a short queue from spreading over the whole
        // width.
        var step = (gameObject.Rect!.Size.X - 2 * Margin) / Math.Max(count, MainGame.NextCarCount);
        var size = Math.Min(CarSize * gameObject.Rect.Size.Y, 1.3f * step);
        for (var i = 0; i < _cars.Count; i++)
        {
            var picture = _cars[i].gameObject;
            picture.SetActive(i < count);
            if (i >= count)
                continue;
            _cars[i].Sprite = EntityFactory.Instance!.GetCars(cars[i].CarType)?.Right;
            // A move still running would go on pulling the picture away from the place set next.
            picture.StopAllActions();
            picture.Sized(size, size).Scaled(1).Anchored(Anchor.Left, Margin + (i + 0.5f) * step - size / 2, 2);
            // Picture i shows the car that stood at i + _steps. After one pop with three shown, 0
            // and 1 come from 1 and 2, while 2 comes from 3, out of view, and counts as new.
            if (_steps != 0)
                MoveUp(picture, step, isNew: i + _steps < 0 || i + _steps >= count);
        }
        _steps = 0;
    }

    private void MoveUp(GameObject picture, float step, bool isNew)
    {
        // The place just set is the goal; after one pop the picture starts one step to its right.
        var place = picture.transform.LocalPosition;
        picture.PlayAction(isNew
            ? Scale.Create(picture, 0, 1, MoveTime, Easers.BackOut)
            : Move.Create(picture, place + new Vector3(_steps * step, 0, 0), place, MoveTime, Easers.BackOut, true));
    }
}
