namespace GameContent;

/// <summary>Tells who has let go that the finger steers, as long as there is something to steer.</summary>
internal sealed class HoldCall : Component
{
    /// <summary>Seconds after which a finger that is up is no tap any more.</summary>
    private const float Patience = 0.25f;

    /// <summary>Pixels from below: right above the distance, where neither he nor what he is steered to is covered.</summary>
    private const float Low = 360;

    private SceneObject _text = null!;
    private Func<bool> _isNow = null!;
    private float _up;

    /// <summary>One hint at a time: who has let go is told that first.</summary>
    public static bool IsCalling { get; private set; }

    /// <summary>He is told.</summary>
    public bool IsShown => _text.ActiveSelf;

    /// <param name="key">Of the text.</param>
    /// <param name="size">Of its letters, in pixels.</param>
    /// <param name="high">Pixels from below.</param>
    public static HoldCall Put(Func<bool> isNow, string key = "hold_to_steer", int size = 72, float high = Low)
    {
        var canvas = Ui.Canvas("Canvas-Hold", order: 2);
        var call = canvas.Add<HoldCall>();
        call._isNow = isNow;
        call._text = ScreenLook.Text(canvas, "Hold", Place.Bottom(0, high, 1000, 130), key, size, outline: 14).Object;
        call._text.SetActive(false);
        return call;
    }

    protected override void FrameStep()
    {
        _up = PlayerInput.PointerHeld ? 0 : _up + Time.RealDelta;
        _text.SetActive(IsCalling = _up > Patience && _isNow());
    }

    protected override void OnDestroyed() => IsCalling = false;
}
