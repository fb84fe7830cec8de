namespace GameContent;

/// <summary>A hand that taps, below the one who was thrown, in the moments in which a tap does something: until it was done a few times.</summary>
internal sealed class TapHint : Component
{
    private const int Lessons = 4;

    /// <summary>Seconds that it stays after the last offer.</summary>
    private const float Lasting = 0.12f;

    /// <summary>Seconds for which who has tapped too early is told so.</summary>
    private const float Telling = 0.8f;

    private static TapHint? _current;

    private readonly PrefsValue _learned = new("tapLessons", 0);
    private SceneObject _hand = null!;
    private SceneObject _early = null!;
    private float _left, _telling;

    /// <param name="key">Of the text that tells what a tap does.</param>
    public static void Put(string key)
    {
        var canvas = Ui.Canvas("Canvas-Tap", order: 2);
        var hint = canvas.Add<TapHint>();
        var hand = hint._hand = Ui.Group(canvas, "Tap", Place.Bottom(0, 366, 1000, 250));
        ScreenLook.Text(hand, "Text", Place.Top(0, 0, 1000, 90), key, 64, outline: 10);
        Ui.Box(hand, "Touch", Place.Bottom(-18, 84, 70, 70), Color.White.WithAlpha(0.6f), BoxStyle.Round).TakesPointer = false;
        Sheet.Picture(hand, "Picture", Place.Bottom(22, 0, 140, 140), MenuIcons.Hand);
        hand.SetActive(false);
        var early = ScreenLook.Text(canvas, "Early", Place.Bottom(0, 500, 1000, 120), "too_early", 88, outline: 13);
        early.Color = Palette.RailRed;
        hint._early = early.Object;
        hint._early.SetActive(false);
    }

    /// <summary>Called in each frame in which a tap would count.</summary>
    public static void Offer()
    {
        if (_current.OrNone() is { } hint && hint._learned.ValueInt < Lessons)
            hint._left = Lasting;
    }

    /// <summary>The player has tapped for nothing.</summary>
    public static void TellEarly()
    {
        if (_current.OrNone() is { } hint)
            hint._telling = Telling;
    }

    /// <summary>The player has tapped in time.</summary>
    public static void Learn()
    {
        if (_current.OrNone() is not { } hint || hint._learned.ValueInt >= Lessons)
            return;
        hint._learned.ValueInt++;
        hint._left = 0;
    }

    protected override void OnCreated() => _current = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(_current, this))
            _current = null;
    }

    protected override void FrameStep()
    {
        (_left, _telling) = (_left - Time.RealDelta, GameManager.inGameplay ? _telling - Time.Delta : 0);
        _early.SetActive(_telling > 0);
        _hand.SetActive(_left > 0 && _telling <= 0);
    }
}
