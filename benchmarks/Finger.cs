using Palvane.Engine;

namespace Bench;

/// <summary>A finger on the screen. Positions are in pixels, and each move is limited to what a real finger could do.</summary>
internal sealed class Finger(ScriptedPointer pointer)
{
    public const float Middle = 540;
    public const float QuickestMove = 130;

    /// <summary>The finger's usual height on the screen, in pixels.</summary>
    private const float Usual = 900;

    public float X { get; private set; }

    /// <summary>Where the finger touched the screen, in pixels from its left edge.</summary>
    public float PressedAt { get; private set; }

    public float Height { get; private set; }

    public bool IsDown { get; private set; }

    public void Press(float x, float height = Usual)
    {
        X = x;
        PressedAt = x;
        Height = height;
        IsDown = true;
        pointer.Down(x, height);
    }

    public void Lift()
    {
        IsDown = false;
        pointer.Up();
    }

    public void Hold(bool isHeld)
    {
        if (isHeld == IsDown)
            return;
        if (isHeld)
            Press(X);
        else
            Lift();
    }

    public void Move(float x) => Put(Toward(X, x), Usual);

    public void Move(float x, float height) => Put(Toward(X, x), Toward(Height, height));

    private static float Toward(float from, float to) => Math.Clamp(to, from - QuickestMove, from + QuickestMove);

    private void Put(float x, float height)
    {
        X = x;
        Height = height;
        pointer.Move(x, height);
    }
}
