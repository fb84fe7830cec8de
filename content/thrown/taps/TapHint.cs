namespace GameContent;

/// <summary>
/// A hand that taps, below the one who was thrown, in the moments in which a tap does something: until it was done a few times.
/// </summary>
internal sealed class TapHint : Component
{
    private const int Lessons = 2;

    /// <summary>Runs after which the words have been read, too.</summary>
    private const int Read = 5;

    /// <summary>Seconds that it stays after the last offer.</summary>
    private const float Lasting = 0.12f;

    // Pixels: of the canvas, of the lesson above its lower edge, if nothing else is wanted, and of the hand in that.
    private const float Wide = 1080;
    private const float High = 366;

    /// <summary>
    /// The same where the hand points at things ahead: the words are right above the distance, and cover neither these nor him.
    /// </summary>
    public const float Low = 236;

    /// <summary>The same below a ring around him.</summary>
    public const float BelowRing = 312;

    private static readonly Vector2 Below = new(-18, 84);

    // Pixels of the canvas along its edges: buttons are above, and a thing that is halfway out at a side is gone before a finger comes.
    private const float Buttons = 330;
    private const float Side = 70;

    private static TapHint? _current;

    private readonly PrefsValue _learned = new("tapLessons", 0);
    private SceneObject _hand = null!;
    private SceneObject? _text;
    private RectTransform _finger = null!;
    private float _high;
    private float _left;
    private (float Left, long Frame) _moment;

    /// <param name="key">Of the text that tells what a tap does; none where something else tells it.</param>
    /// <param name="high">Pixels above the lower edge, where nothing lies behind it that is to be seen.</param>
    public static void Put(string? key = null, float high = High)
    {
        var canvas = Ui.Canvas("Canvas-Tap", order: 2);
        var hint = canvas.Add<TapHint>();
        hint._high = high;
        var hand = hint._hand = Ui.Group(canvas, "Tap", Place.Bottom(0, high, 1000, 250));
        if (key != null)
            hint._text = ScreenLook.Text(hand, "Text", Place.Top(0, 0, 1000, 90), key, 56, outline: 9).Object;
        // Its middle is the tip of the finger.
        var finger = Ui.Group(hand, "Finger", Place.Bottom(Below.X, Below.Y, 70, 70).Around(0.5f, 0.5f));
        hint._finger = finger.Rect;
        Ui.Box(finger, "Touch", Place.Fill(), Color.White.WithAlpha(0.6f), BoxStyle.Round).TakesPointer = false;
        Sheet.Picture(finger, "Picture", Place.Bottom(40, -84, 140, 140), MenuIcons.Hand);
        hand.SetActive(false);
    }

    /// <summary>
    /// Seconds until the best moment for the tap that is offered now, less than 0: since then; none where nothing is offered.
    /// </summary>
    public static float? Moment => _current.OrNone() is { _moment: var (left, frame) } && Time.Frame - frame <= 1 ? left : null;

    /// <summary>Called in each frame in which the player waits for the best moment for a tap.</summary>
    /// <param name="left">See <see cref="Moment"/>.</param>
    /// <param name="isNow">The hand shows it.</param>
    public static void Await(float left, bool isNow)
    {
        if (_current.OrNone() is not { } hint)
            return;
        hint._moment = (left, Time.Frame);
        if (isNow)
            Offer();
        else if (left > 0)
            Announce();
    }

    /// <summary>Called in each frame in which a tap would count.</summary>
    private static void Offer()
    {
        TutorialScreen.EndHand();
        Show();
    }

    /// <summary>The same where a tap counts only on a thing: the hand points at it.</summary>
    public static void OfferAt(Vector3 thing)
    {
        TutorialScreen.EndHand();
        PointAt(thing);
    }

    /// <summary>It is not time yet: the words alone, to be read before that. Who has done it once has read them.</summary>
    private static void Announce()
    {
        if (_current.OrNone() is { HasRead: false })
            Show(isNow: false);
    }

    /// <summary>Who has done it once has read them, or seen them often enough.</summary>
    private bool HasRead => _learned.ValueInt > 0 || GameManager.Instance is { AttemptsEndCounter: >= Read };

    private static void Show(bool isNow = true)
    {
        if (_current.OrNone() is not { } hint || hint._learned.ValueInt >= Lessons)
            return;
        hint._left = Lasting;
        hint._finger.Object.SetActive(isNow);
    }

    /// <summary>Where the finger is held down all the time, and led to a thing.</summary>
    public static void PointAt(Vector3 thing)
    {
        Show();
        if (_current.OrNone() is not { _left: > 0 } hint || Camera.Main is not { } eye)
            return;
        var seen = eye.WorldToScreen(thing) * (Wide / Screen.Width);
        hint._finger.AnchoredPosition = new Vector2(
            (CameraMirrorController.CameraMirrorVerticalEnabled ? Wide - seen.X : seen.X) - Wide / 2,
            seen.Y - hint._high
        );
    }

    /// <summary>A finger that taps on it meets no button, and has time to.</summary>
    public static bool IsClear(Vector3 thing)
    {
        if (Camera.Main is not { } eye)
            return false;
        var canvas = Wide / Screen.Width;
        var seen = eye.WorldToScreen(thing) * canvas;
        return seen.Z > 0 && seen.X > Side && seen.X < Wide - Side && seen.Y > 0 && seen.Y < Screen.Height * canvas - Buttons;
    }

    /// <summary>How much larger than it is a thing has to be shown for a finger to find it from afar.</summary>
    /// <param name="wide">Its width in metres.</param>
    /// <param name="least">The same as a part of the picture's.</param>
    public static float ScaleAt(Vector3 thing, float wide, float least)
    {
        if (Camera.Main is not { } eye)
            return 1;
        var seen = Math.Abs(eye.WorldToScreen(thing + wide * Vector3.UnitX).X - eye.WorldToScreen(thing).X);
        return Math.Max(least * Screen.Width / Math.Max(seen, 1), 1);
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
        _left -= Time.RealDelta;
        _hand.SetActive(_left > 0 && !TapAnswer.IsShown);
        // The hand alone tells when.
        _text.OrNone()?.SetActive(!HoldCall.IsCalling && !HasRead);
    }
}
