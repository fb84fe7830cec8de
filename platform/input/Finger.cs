namespace Stage;

/// <summary>A finger or pointer button that is down, or was until this frame.</summary>
internal struct Finger
{
    /// <summary>The first pointer button. Real fingers are numbered from 1.</summary>
    public const int Mouse = 0;

    /// <summary>The second pointer button: a second finger, mirrored at the middle of the screen, for pinch gestures.</summary>
    public const int Mirrored = -1;

    /// <summary>Other pointer buttons. They count only for "any input".</summary>
    public const int Other = -2;

    /// <summary>The first number for keys, higher than all real fingers.</summary>
    public const int Keys = 100;

    public int Id;
    public Vector2 Position;
    public Vector2 Before;
    public TouchPhase Phase;

    /// <summary>The player did not lift the finger: the window lost the focus, or a page has opened.</summary>
    public bool TakenAway;

    public readonly bool IsTouch => Id != Other;
}
