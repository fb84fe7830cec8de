namespace Stage;

/// <summary>A finger or mouse button that is down, or was released in this frame.</summary>
internal struct Finger
{
    /// <summary>The left mouse button. Real fingers are numbered from 1.</summary>
    public const int Mouse = 0;

    /// <summary>
    /// The second mouse button. It acts as a second finger on the opposite side of the screen, so that pinch gestures are possible with a
    /// mouse.
    /// </summary>
    public const int Mirrored = -1;

    /// <summary>All other mouse buttons. They do nothing except where any input counts, as in "press any key".</summary>
    public const int Other = -2;

    /// <summary>
    /// Number of the simulated finger that the keyboard controls (see <see cref="KeyFinger"/>). It is higher than the numbers of all real
    /// fingers.
    /// </summary>
    public const int Keys = 100;

    public int Id;
    public Vector2 Position;
    public Vector2 Before;
    public TouchPhase Phase;

    /// <summary>
    /// Whether the press ended without the player lifting the finger, because the window lost the focus or a full-screen <see cref="Page"/>
    /// opened.
    /// </summary>
    public bool TakenAway;

    public readonly bool IsTouch => Id != Other;
}
