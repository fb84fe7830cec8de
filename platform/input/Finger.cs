namespace Stage;

/// <summary>A finger or pointer button that is down, or was until this frame.</summary>
internal struct Finger
{
    /// <summary>The first pointer button; real fingers count from 1.</summary>
    public const int Mouse = 0;

    /// <summary>The second pointer button: a finger mirrored at the middle of the screen, for pinches.</summary>
    public const int Mirrored = -1;

    /// <summary>Other pointer buttons; they only count as "anything".</summary>
    public const int Other = -2;

    /// <summary>Above all real fingers.</summary>
    public const int Keys = 100;

    public int Id;
    public Vector2 Position;
    public Vector2 Before;
    public TouchPhase Phase;

    /// <summary>The player did not let go: the focus was lost, or a page has opened.</summary>
    public bool TakenAway;

    public readonly bool IsTouch => Id != Other;
}
