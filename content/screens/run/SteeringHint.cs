using Palvane.Localization;

namespace GameContent;

/// <summary>
/// A hand that moves to and fro below the vehicle, until the player has steered it in two flights, and down a wide slope.
/// The distance leaves its place to it: above that it would cover the vehicle.
/// </summary>
internal sealed class SteeringHint : Component
{
    /// <summary>Seconds until who has leapt is seen from behind again: from the front left is right.</summary>
    private const float Leap = 0.56f;

    /// <summary>The share of the screen that nobody's finger goes in a run by accident.</summary>
    private const float Steered = 0.11f;

    /// <summary>Metres a second: what a sling still holds cannot be steered.</summary>
    private const float Standing = 4;

    private readonly SteeringLesson _flight = new("steeringLessons", 2, Leap);
    /// <summary>Who slides is at the first thing to steer for at once, but the menu's own words go first.</summary>
    private readonly SteeringLesson _other = new("steeringLessons", 2, 0.3f);

    private readonly SteeringLesson _slope = new("slopeLessons", 1, begin: 0);

    // Pixels that the hand goes to each side, or up and down.
    private const float Aside = 190;
    private const float Upright = 64;

    /// <summary>Seconds from side to side.</summary>
    private const float Sweep = 0.55f;

    private const float WayWidth = 560;
    private const float Arrow = 96;

    public Transform way = null!;
    public AnimatedObject swing = null!;
    public GuiRectAnim hand = null!;
    public Label text = null!;

    /// <summary>The finger moves something else than a vehicle, or somebody on foot.</summary>
    public Func<bool> leadsOther = static () => false;

    /// <summary>Shows the words where they stand apart from the hand.</summary>
    private GuiRectAnim? _words;

    private float _moved;
    private bool _isUpright;
    private bool _isFromStart;
    private bool _isAim;
    private FirstMetre? _distance;
    private Closeups? _views;
    private FartherLesson? _farther;

    /// <summary>From the front nobody is told which way to steer.</summary>
    private Closeups? Views => _views.OrNone() ?? (_views = CameraMove.Instance?.Get<Closeups>());

    private FirstMetre? Distance => _distance.OrNone() ?? (_distance = Search.First<FirstMetre>(inactive: true));

    public bool IsShown { get; private set; }

    public static SteeringHint Build(SceneObject parent)
    {
        var panel = Ui.Group(parent, "Steer", Place.Bottom(0, 156, 900, 200));
        var text = ScreenLook.Text(panel, "Text", Place.Top(0, -26, 900, 100), "move_to_steer", 82, outline: 10);
        var way = Ui.Box(panel, "Way", Place.Bottom(0, 80, WayWidth, 20), Color.White.WithAlpha(0.6f), BoxStyle.Round);
        way.TakesPointer = false;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var tip = Sheet.Picture(way.Object, "Tip", Place.Middle(side * WayWidth / 2, 0, Arrow, Arrow), MenuIcons.Play);
            tip.Color = ScreenLook.Sun;
            tip.Transform.LocalEuler = new Vector3(0, 0, side < 0 ? 180 : 0);
        }
        var finger = Sheet.Picture(panel, "Hand", Place.Bottom(24, -2, 136, 136), MenuIcons.Hand);
        var swing = finger.Object.Add<AnimatedObject>();
        swing.useIndependentTime = true;
        swing.loop = true;
        swing.showOnEnableDisable = true;
        swing.animDuration = 2 * Sweep;
        swing.usePosition = true;
        swing.xPositionCurveAdd = Swing(Aside);
        swing.yPositionCurveAdd = Curve.Constant(0);
        var hint = panel.Add<SteeringHint>();
        hint.way = way.Transform;
        hint.swing = swing;
        hint.hand = ScreenLook.Appear(panel, wait: 0.05f, RunText.Lesson);
        hint.text = text;
        // One of both is always to be read there.
        panel.Get<FadeInPlace>()!.turns = isSeen => hint.Distance?.GiveWay(isSeen);
        return hint;
    }

    /// <summary>Where the finger does something else.</summary>
    /// <param name="fromStart">On the slope, too.</param>
    public void Tell(string key, bool fromStart = false) => (text.LocalizedStringKey, _isFromStart) = (key, fromStart);

    /// <summary>What there is to steer for. Who moves his finger already is told, too.</summary>
    public void TellAim(string key)
    {
        Tell(key);
        _isAim = true;
    }

    /// <summary>Into the sky: beside the hand they would cover somebody who flies low in the picture.</summary>
    public void RaiseWords()
    {
        text.Transform.SetParent(hand.Transform.Parent);
        RunTexts.Top.ApplyTo(text.Object.Rect);
        // Long words stay clear of the gauges on the left.
        text.DefaultFontSize = 64;
        text.Object.Rect.AnchoredPosition += new Vector2(22, 0);
        // Asleep until it has all its parts.
        text.Object.SetActive(false);
        _words = ScreenLook.Appear(text.Object, text: RunText.Task);
        text.Object.SetActive(true);
        _words.HideImmediately();
    }

    /// <summary>Whoever has done what it tells needs it no more.</summary>
    public void End()
    {
        Enabled = false;
        Show(false);
    }

    /// <summary>Where it leads up and down.</summary>
    public void TellUpright(string key)
    {
        Tell(key);
        _isUpright = true;
        Raise(Upright);
        // Over the hand at its highest.
        text.Object.Rect.AnchoredPosition += new Vector2(0, 1.4f * Upright);
        way.LocalEuler = new Vector3(0, 0, 90);
        way.LocalScale = new Vector3(0.45f);
        swing.xPositionCurveAdd = Curve.Constant(0);
        swing.yPositionCurveAdd = Swing(Upright);
    }

    private static Curve Swing(float way) => Curve.Flat((0, -way), (Sweep, way), (2 * Sweep, -way));

    /// <summary>For a level that has something of its own below the vehicle.</summary>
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
        // Before the target the vehicle is seen from the side, and nothing is left to steer for.
        var flies =
            vehicle is { afterJump: true, afterFirstHit: false }
            && (vehicle.CanUseTurnOnInput || flier != null)
            && CameraMove.Instance?.cameraState != CameraMove.State.closeToTarget
            && Views?.Now != Moment.Leap
            && CameraMove.Instance?.Get<JumpCloseup>() is not { IsShown: true }
            && CameraMove.Instance?.Get<DriverFlightView>() is not { ShowsFront: true };
        var lesson =
            leadsOther() ? _other
            : flies ? _flight
            : vehicle is { afterJump: false } && (RigidMoveOnInput.CanMove && vehicle.Rigid.Velocity.Length() > Standing || _isFromStart)
                ? _slope
            : null;
        // Also before it steers anything: the finger of who always moves it is in motion by then.
        if (GameManager.inGameplay && PlayerInput.AnyHeld)
            _moved += Math.Abs(_isUpright ? PlayerInput.PointerMovement.Y : PlayerInput.PointerMovement.X) / Screen.Width;
        // The hand that asks to hold comes first.
        var isShown =
            GameManager.inGameplay && (lesson?.Goes(steers: !_isAim && _moved > Steered) == true || _farther.OrNone() is { IsNow: true });
        if (isShown != IsShown)
            Show(isShown);
    }

    /// <summary>For who is asleep and told by others when it is needed.</summary>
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
