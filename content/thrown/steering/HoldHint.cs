namespace GameContent;

/// <summary>Tells a player who has lifted the finger that holding it down steers the character.</summary>
internal sealed class HoldHint : Component
{
    /// <summary>
    /// The hint appears when the finger has been off the screen for this long, in seconds. After a shorter time the player may just
    /// be tapping.
    /// </summary>
    private const float Delay = 0.25f;

    /// <summary>
    /// Usual height of the hint above the lower edge of the screen, in pixels. It is right above the distance display, where the
    /// text hides neither the character nor the course ahead of him.
    /// </summary>
    private const float DefaultHeight = 360;

    private SceneObject _text = null!;
    private Func<bool> _isNow = null!;
    private float _upTime;

    /// <summary>True while a hint tells the player to hold the finger down. Other hints wait until this one is gone.</summary>
    public static bool IsCalling { get; private set; }

    public bool IsShown => _text.ActiveSelf;

    /// <param name="key">Key of the text.</param>
    /// <param name="size">Size of the letters, in pixels.</param>
    /// <param name="height">Height of the hint above the lower edge of the screen, in pixels.</param>
    public static HoldHint Put(Func<bool> isNow, string key = "hold_to_steer", int size = 72, float height = DefaultHeight)
    {
        var canvas = Ui.Canvas("Canvas-Hold", order: 2);
        var call = canvas.Add<HoldHint>();
        call._isNow = isNow;
        call._text = ScreenLook.Text(canvas, "Hold", Place.Bottom(0, height, 1000, 130), key, size, outline: 14).Object;
        call._text.SetActive(false);
        return call;
    }

    protected override void FrameStep()
    {
        _upTime = PlayerInput.PointerHeld ? 0 : _upTime + Time.RealDelta;
        _text.SetActive(IsCalling = _upTime > Delay && _isNow());
    }

    protected override void OnDestroyed() => IsCalling = false;
}
