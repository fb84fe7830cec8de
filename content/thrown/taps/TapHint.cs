namespace GameContent;

/// <summary>Shows a tapping hand whenever a tap does something, until the player has done it a few times.</summary>
internal sealed class TapHint : Component
{
    private const int Lessons = 2;

    /// <summary>Number of runs after which the text no longer appears, even if the player hasn't tapped.</summary>
    private const int MaxRuns = 5;

    /// <summary>How long the hand stays visible after the last moment for a tap, in seconds.</summary>
    private const float HoldTime = 0.12f;

    /// <summary>Width of the canvas on which the hint is drawn, in pixels.</summary>
    private const float CanvasWidth = 1080;

    /// <summary>Usual height of the hint above the lower edge of the canvas, in pixels.</summary>
    private const float DefaultHeight = 366;

    /// <summary>
    /// Height for hints that point at things ahead, in pixels: right above the distance display, where the text hides neither those things
    /// nor the character.
    /// </summary>
    public const float LowHeight = 236;

    /// <summary>Height for hints below a ring around the character, in pixels.</summary>
    public const float HeightBelowRing = 312;

    private static readonly Vector2 FingerPosition = new(-18, 84);

    /// <summary>
    /// Sideways position of the finger for hints at <see cref="LowHeight"/>, where the finger would otherwise cover the distance display.
    /// </summary>
    private const float BesideDistance = 330;

    /// <summary>
    /// Height of the area at the top of the canvas where players never have to tap, in pixels. The game's buttons are in this area.
    /// </summary>
    private const float TopMargin = 330;

    /// <summary>
    /// Width of the areas at the sides of the canvas where players never have to tap, in pixels. Objects leave the screen there before
    /// a finger can reach them.
    /// </summary>
    private const float SideMargin = 70;

    private static TapHint? _current;

    private readonly PrefsValue _learned = new("tapLessons", 0);
    private SceneObject _hand = null!;
    private SceneObject? _text;
    private RectTransform _finger = null!;
    private float _height;
    private float _timeLeft;
    private (float Left, long Frame) _bestMoment;

    /// <param name="key">Key of the text that tells what a tap does. Null if the player learns that elsewhere.</param>
    /// <param name="height">Height of the hint above the lower edge of the canvas, in pixels.</param>
    public static void Put(string? key = null, float height = DefaultHeight)
    {
        var canvas = Ui.Canvas("Canvas-Tap", order: 2);
        var hint = canvas.Add<TapHint>();
        hint._height = height;
        var hand = hint._hand = Ui.Group(canvas, "Tap", Place.Bottom(0, height, 1000, 250));
        if (key != null)
            hint._text = ScreenLook.Text(hand, "Text", Place.Top(0, 0, 1000, 90), key, 56, outline: 9).Object;
        // The middle of this group is at the tip of the finger.
        var sideways = height == LowHeight ? BesideDistance : FingerPosition.X;
        var finger = Ui.Group(hand, "Finger", Place.Bottom(sideways, FingerPosition.Y, 70, 70).Around(0.5f, 0.5f));
        hint._finger = finger.Rect;
        Ui.Box(finger, "Touch", Place.Fill(), Color.White.WithAlpha(0.6f), BoxStyle.Round).TakesPointer = false;
        Sheet.Picture(finger, "Picture", Place.Bottom(40, -84, 140, 140), MenuIcons.Hand);
        hand.SetActive(false);
    }

    /// <summary>Time until the best moment for the next tap, in seconds. Negative after it. Null if no tap is due.</summary>
    public static float? SecondsToBest => _current.OrNone() is { _bestMoment: var (left, frame) } && Time.Frame - frame <= 1 ? left : null;

    /// <summary>Called in each frame in which the player waits for the best moment for a tap.</summary>
    /// <param name="left">Seconds until the best moment, negative after it.</param>
    /// <param name="isNow">True if a tap counts now.</param>
    public static void Await(float left, bool isNow)
    {
        if (_current.OrNone() is not { } hint)
            return;
        hint._bestMoment = (left, Time.Frame);
        if (isNow)
            Offer();
        else if (left > 0)
            Announce();
    }

    /// <summary>Shows the hand. Called while a tap would count.</summary>
    private static void Offer()
    {
        TutorialScreen.EndHand();
        Show();
    }

    /// <summary>
    /// Shows the text without the hand, so that the player can read it before the tap is due. Players who have tapped once no
    /// longer see it.
    /// </summary>
    private static void Announce()
    {
        if (_current.OrNone() is { HasRead: false })
            Show(isNow: false);
    }

    private bool HasRead => _learned.ValueInt > 0 || GameManager.Instance is { AttemptsEndCounter: >= MaxRuns };

    private static void Show(bool isNow = true)
    {
        if (_current.OrNone() is not { } hint || hint._learned.ValueInt >= Lessons)
            return;
        hint._timeLeft = HoldTime;
        hint._finger.Object.SetActive(isNow);
    }

    /// <summary>
    /// Shows the hand on an object that the finger has to be moved to. If the object is beside or below the screen, the hand stays at the
    /// edge. If the object is behind the camera, the hand is not shown.
    /// </summary>
    public static void PointAt(Vector3 thing)
    {
        if (Camera.Main?.WorldToScreen(thing) * (CanvasWidth / Screen.Width) is not { Z: > 0 } seen)
            return;
        Show();
        if (_current.OrNone() is not { _timeLeft: > 0 } hint)
            return;
        var x = CameraMirrorController.CameraMirrorVerticalEnabled ? CanvasWidth - seen.X : seen.X;
        hint._finger.AnchoredPosition = new Vector2(
            Maths.Clamp(x, SideMargin, CanvasWidth - SideMargin) - CanvasWidth / 2,
            Math.Max(seen.Y, LowHeight) - hint._height
        );
    }

    /// <summary>
    /// True if a finger can tap on the object. False if one of the game's buttons covers the object, or if the object is about to leave the
    /// screen.
    /// </summary>
    public static bool IsClear(Vector3 thing)
    {
        if (Camera.Main is not { } camera)
            return false;
        var canvas = CanvasWidth / Screen.Width;
        var seen = camera.WorldToScreen(thing) * canvas;
        return seen.Z > 0
            && seen.X > SideMargin
            && seen.X < CanvasWidth - SideMargin
            && seen.Y > 0
            && seen.Y < Screen.Height * canvas - TopMargin;
    }

    /// <summary>Counts a well-timed tap. After a few such taps the hint no longer appears.</summary>
    public static void Learn()
    {
        if (_current.OrNone() is not { } hint || hint._learned.ValueInt >= Lessons)
            return;
        hint._learned.ValueInt++;
        hint._timeLeft = 0;
    }

    protected override void OnCreated() => _current = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(_current, this))
            _current = null;
    }

    protected override void FrameStep()
    {
        _timeLeft -= Time.RealDelta;
        _hand.SetActive(_timeLeft > 0 && !TapAnswer.IsShown);
        // The text doesn't say when to tap, so it can stay between the taps.
        _text.OrNone()?.SetActive(!HoldHint.IsCalling && !HasRead);
    }
}
