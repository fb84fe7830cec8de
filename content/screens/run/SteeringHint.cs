using Palvane.Localization;

namespace GameContent;

/// <summary>
/// A hand that moves from side to side below the vehicle to show how to steer. It appears until the player has steered in two flights and
/// down one wide slope. The distance display is hidden meanwhile, because the hand is shown in its place.
/// </summary>
internal sealed class SteeringHint : Component
{
    /// <summary>
    /// Time from take-off until the camera is behind the vehicle again, in seconds. Until then the vehicle is seen from the front, where
    /// left and right are swapped.
    /// </summary>
    private const float FrontViewTime = 0.56f;

    /// <summary>
    /// Finger movement that counts as steering, as a fraction of the screen's width. Accidental movements during a run are smaller.
    /// </summary>
    private const float MinMovement = 0.11f;

    /// <summary>
    /// Speed below which the vehicle can't be steered, in metres per second. A vehicle that is so slow may still be held by a sling.
    /// </summary>
    private const float MinSpeed = 4;

    /// <summary>The hint shows a moving hand. The hand moves this far to each side, in pixels.</summary>
    private const float SwingWidth = 190;

    /// <summary>The hint's hand moves this far up and down, in pixels.</summary>
    private const float SwingHeight = 64;

    /// <summary>The hint's hand takes this many seconds from one side to the other.</summary>
    private const float SweepTime = 0.55f;

    private const float LineWidth = 560;
    private const float ArrowSize = 96;

    private readonly SteeringLesson _flight = new("steeringLessons", 2, FrontViewTime);

    /// <summary>
    /// The lesson for steering something other than a vehicle. It begins as soon as the text of the menu has disappeared.
    /// </summary>
    private readonly SteeringLesson _other = new("steeringLessons", 2, 0.3f);

    private readonly SteeringLesson _slope = new("slopeLessons", 1, begin: 0);

    public Transform line = null!;
    public AnimatedObject swing = null!;
    public GuiRectAnim hand = null!;
    public Label text = null!;

    /// <summary>Returns whether the finger currently steers something other than a vehicle.</summary>
    public Func<bool> steersOther = static () => false;

    /// <summary>The panel with the hint's text, if it is separate from the picture of the hand.</summary>
    private GuiRectAnim? _words;

    private float _moved;
    private bool _isUpright;
    private bool _isFromStart;
    private bool _isAim;
    private DistanceWhenMoving? _distance;
    private Closeups? _views;
    private FartherLesson? _farther;

    /// <summary>
    /// The component for close-ups, which knows when the vehicle is seen from the front. The hint is hidden then, because left and right
    /// would be swapped.
    /// </summary>
    private Closeups? Views => _views.OrNone() ?? (_views = CameraMove.Instance?.Get<Closeups>());

    private DistanceWhenMoving? Distance => _distance.OrNone() ?? (_distance = Search.First<DistanceWhenMoving>(inactive: true));

    public bool IsShown { get; private set; }

    public static SteeringHint Build(SceneObject parent)
    {
        var panel = Ui.Group(parent, "Steer", Place.Bottom(0, 156, 900, 200));
        var text = ScreenLook.Text(panel, "Text", Place.Top(0, -26, 900, 100), "move_to_steer", 82, outline: 10);
        var line = Ui.Box(panel, "Way", Place.Bottom(0, 80, LineWidth, 20), Color.White.WithAlpha(0.6f), BoxStyle.Round);
        line.TakesPointer = false;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var tip = Sheet.Picture(line.Object, "Tip", Place.Middle(side * LineWidth / 2, 0, ArrowSize, ArrowSize), MenuIcons.Play);
            tip.Color = ScreenLook.Sun;
            tip.Transform.LocalEuler = new Vector3(0, 0, side < 0 ? 180 : 0);
        }
        var finger = Sheet.Picture(panel, "Hand", Place.Bottom(24, -2, 136, 136), MenuIcons.Hand);
        var swing = finger.Object.Add<AnimatedObject>();
        swing.useIndependentTime = true;
        swing.loop = true;
        swing.showOnEnableDisable = true;
        swing.animDuration = 2 * SweepTime;
        swing.usePosition = true;
        swing.xPositionCurveAdd = Swing(SwingWidth);
        swing.yPositionCurveAdd = Curve.Constant(0);
        var hint = panel.Add<SteeringHint>();
        hint.line = line.Transform;
        hint.swing = swing;
        hint.hand = ScreenLook.Appear(panel, wait: 0.05f, RunText.Lesson);
        hint.text = text;
        // The hint and the distance share this place, so only one of them is shown.
        panel.Get<FadeInPlace>()!.turns = isSeen => hint.Distance?.MakeRoom(isSeen);
        return hint;
    }

    /// <summary>Replaces the hint's text, which usually tells players how to steer.</summary>
    /// <param name="fromStart">Whether the hint is also shown on the slope.</param>
    public void Tell(string key, bool fromStart = false)
    {
        text.LocalizedStringKey = key;
        _isFromStart = fromStart;
    }

    /// <summary>Tells the player what to steer toward. The text is also shown to players who already move their finger.</summary>
    public void TellAim(string key)
    {
        Tell(key);
        _isAim = true;
    }

    /// <summary>
    /// Moves the text of the hint up into the sky. Beside the hand the text would cover a character who flies low in the frame.
    /// </summary>
    public void RaiseWords()
    {
        text.Transform.SetParent(hand.Transform.Parent);
        RunTexts.Top.ApplyTo(text.Object.Rect);
        // Make long texts smaller and move them to the right, clear of the gauges.
        text.DefaultFontSize = 64;
        text.Object.Rect.AnchoredPosition += new Vector2(22, 0);
        // Keep the text inactive until all its components have been added.
        text.Object.SetActive(false);
        _words = ScreenLook.Appear(text.Object, text: RunText.Task);
        text.Object.SetActive(true);
        _words.HideImmediately();
    }

    /// <summary>Hides the hint for good, because the player has done what it teaches.</summary>
    public void End()
    {
        Enabled = false;
        Show(false);
    }

    /// <summary>Sets the text and the movement of the hand for steering up and down.</summary>
    public void TellUpright(string key)
    {
        Tell(key);
        _isUpright = true;
        Raise(SwingHeight);
        // Move the text above the highest position of the hand.
        text.Object.Rect.AnchoredPosition += new Vector2(0, 1.4f * SwingHeight);
        line.LocalEuler = new Vector3(0, 0, 90);
        line.LocalScale = new Vector3(0.45f);
        swing.xPositionCurveAdd = Curve.Constant(0);
        swing.yPositionCurveAdd = Swing(SwingHeight);
    }

    private static Curve Swing(float distance) => Curve.Flat((0, -distance), (SweepTime, distance), (2 * SweepTime, -distance));

    /// <summary>Moves the hint up, for levels that show something else below the vehicle.</summary>
    public void Raise(float by)
    {
        hand.EditPositions(new Vector3(0, by, 0));
        hand.RefreshHidePos(default, true);
    }

    protected override void OnFirstFrame()
    {
        _farther = Get<FartherLesson>();
        hand.HideImmediately();
    }

    protected override void FrameStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var flier =
            vehicle?.ragdollController.OrNone() is { } character
            && (character.IsSteered && EditionSet.Heroes.HasCurrent || character.isAloft && character.Get<Jets>() is null)
                ? character
                : null;
        // Don't teach steering just before the target: the vehicle is seen from the side then, and there is nothing left to steer for.
        var flies =
            vehicle is { afterJump: true, afterFirstHit: false }
            && (vehicle.CanUseTurnOnInput || flier != null)
            && CameraMove.Instance?.cameraState != CameraMove.State.closeToTarget
            && Views?.Now != Moment.Jump
            && CameraMove.Instance?.Get<JumpCloseup>() is not { IsShown: true }
            && CameraMove.Instance?.Get<DriverFlightView>() is not { ShowsFront: true };
        var lesson =
            steersOther() ? _other
            : flies ? _flight
            : vehicle is { afterJump: false }
            && (vehicle.Get<RigidMoveOnInput>() is { useBeforeJump: true } && vehicle.Rigid.Velocity.Length() > MinSpeed || _isFromStart)
                ? _slope
            : null;
        // Count the movement even before the vehicle can be steered, because some players move their finger from the
        // start.
        if (GameManager.inGameplay && PlayerInput.AnyHeld)
            _moved += Math.Abs(_isUpright ? PlayerInput.PointerMovement.Y : PlayerInput.PointerMovement.X) / Screen.Width;
        // Show the hint while the lesson on steering is needed, or while the player moves his finger too little to reach a ring.
        var isShown =
            GameManager.inGameplay && (
                lesson?.IsNeeded(steers: !_isAim && _moved > MinMovement) == true || _farther.OrNone() is { IsNow: true }
            );
        if (isShown != IsShown)
            Show(isShown);
    }

    /// <summary>Shows or hides the hint. This also works while the component is disabled.</summary>
    public void Show(bool isShown)
    {
        IsShown = isShown;
        foreach (var part in (ReadOnlySpan<GuiRectAnim?>)[hand, _words])
            if (isShown)
                part.OrNone()?.Show();
            else
                part.OrNone()?.Hide();
    }
}
