using Palvane.Localization;

namespace GameContent;

/// <summary>
/// A hand that moves to and fro below the vehicle, until the player has steered in two flights and down a wide slope. It takes the
/// place of the distance, because farther up it would cover the vehicle.
/// </summary>
internal sealed class SteeringHint : Component
{
    /// <summary>Seconds after the jump until the camera is behind the vehicle again. Seen from the front, left would be right.</summary>
    private const float FrontViewTime = 0.56f;

    /// <summary>Share of the screen's width. Nobody moves a finger that far by accident during a run.</summary>
    private const float MinMovement = 0.11f;

    /// <summary>Metres per second. A slower vehicle may still be held by a sling and can't be steered.</summary>
    private const float MinSpeed = 4;

    // Pixels that the hand moves to each side, or up and down.
    private const float SwingWidth = 190;
    private const float SwingHeight = 64;

    /// <summary>Seconds from side to side.</summary>
    private const float SweepTime = 0.55f;

    private const float LineWidth = 560;
    private const float ArrowSize = 96;

    private readonly SteeringLesson _flight = new("steeringLessons", 2, FrontViewTime);

    /// <summary>
    /// For steering something else than a vehicle. There is something to steer for at once, but the words of the menu go first.
    /// </summary>
    private readonly SteeringLesson _other = new("steeringLessons", 2, 0.3f);

    private readonly SteeringLesson _slope = new("slopeLessons", 1, begin: 0);

    public Transform line = null!;
    public AnimatedObject swing = null!;
    public GuiRectAnim hand = null!;
    public Label text = null!;

    /// <summary>Whether the finger moves something else than a vehicle.</summary>
    public Func<bool> steersOther = static () => false;

    /// <summary>Shows the words where they are apart from the hand.</summary>
    private GuiRectAnim? _words;

    private float _moved;
    private bool _isUpright;
    private bool _isFromStart;
    private bool _isAim;
    private DistanceWhenMoving? _distance;
    private Closeups? _views;
    private FartherLesson? _farther;

    /// <summary>Tells when the vehicle is seen from the front. The hint is hidden then, because left would be right.</summary>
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
        // Either the hint or the distance is shown there.
        panel.Get<FadeInPlace>()!.turns = isSeen => hint.Distance?.GiveWay(isSeen);
        return hint;
    }

    /// <summary>Sets the text for editions in which the finger does something else.</summary>
    /// <param name="fromStart">Whether the hint is also shown on the slope.</param>
    public void Tell(string key, bool fromStart = false)
    {
        text.LocalizedStringKey = key;
        _isFromStart = fromStart;
    }

    /// <summary>Tells the player what to steer for. This is also shown to players who already move their finger.</summary>
    public void TellAim(string key)
    {
        Tell(key);
        _isAim = true;
    }

    /// <summary>Moves the words up into the sky. Beside the hand they would cover a character who flies low in the frame.</summary>
    public void RaiseWords()
    {
        text.Transform.SetParent(hand.Transform.Parent);
        RunTexts.Top.ApplyTo(text.Object.Rect);
        // Long words stay clear of the gauges on the left.
        text.DefaultFontSize = 64;
        text.Object.Rect.AnchoredPosition += new Vector2(22, 0);
        // Inactive until all components are added.
        text.Object.SetActive(false);
        _words = ScreenLook.Appear(text.Object, text: RunText.Task);
        text.Object.SetActive(true);
        _words.HideImmediately();
    }

    /// <summary>Hides the hint for good. The player has done what it tells.</summary>
    public void End()
    {
        Enabled = false;
        Show(false);
    }

    /// <summary>For steering up and down.</summary>
    public void TellUpright(string key)
    {
        Tell(key);
        _isUpright = true;
        Raise(SwingHeight);
        // Above the highest point of the hand.
        text.Object.Rect.AnchoredPosition += new Vector2(0, 1.4f * SwingHeight);
        line.LocalEuler = new Vector3(0, 0, 90);
        line.LocalScale = new Vector3(0.45f);
        swing.xPositionCurveAdd = Curve.Constant(0);
        swing.yPositionCurveAdd = Swing(SwingHeight);
    }

    private static Curve Swing(float distance) => Curve.Flat((0, -distance), (SweepTime, distance), (2 * SweepTime, -distance));

    /// <summary>Moves the hint up, for levels that have something of their own below the vehicle.</summary>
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
        // Right before the target the vehicle is seen from the side, and there is nothing left to steer for.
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
            : vehicle is { afterJump: false } && (RigidMoveOnInput.CanMove && vehicle.Rigid.Velocity.Length() > MinSpeed || _isFromStart)
                ? _slope
            : null;
        // Count the movement even before anything can be steered. Players who always move their finger are doing so by now.
        if (GameManager.inGameplay && PlayerInput.AnyHeld)
            _moved += Math.Abs(_isUpright ? PlayerInput.PointerMovement.Y : PlayerInput.PointerMovement.X) / Screen.Width;
        // The lesson to hold comes first.
        var isShown =
            GameManager.inGameplay && (
                lesson?.IsNeeded(steers: !_isAim && _moved > MinMovement) == true || _farther.OrNone() is { IsNow: true }
            );
        if (isShown != IsShown)
            Show(isShown);
    }

    /// <summary>Also called by others for hints that are disabled.</summary>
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
