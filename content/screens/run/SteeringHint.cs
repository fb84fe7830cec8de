using Palvane.Localization;

namespace GameContent;

/// <summary>A hand that moves to and fro below the vehicle, until the player has steered it in two flights, and down a wide slope.</summary>
internal sealed class SteeringHint : Component
{
    /// <summary>Seconds in which the vehicle is seen from the front, where left is right.</summary>
    private const float Leap = 0.7f;

    /// <summary>The same for who has just set out.</summary>
    private const float Start = 0.5f;

    /// <summary>The share of the screen that nobody's finger goes in a run by accident.</summary>
    private const float Steered = 0.11f;

    private readonly SteeringLesson _flight = new("steeringLessons", 2, Leap);
    private readonly SteeringLesson _slope = new("slopeLessons", 1, Start);

    public GuiRectAnim hand = null!;
    public Label text = null!;

    private float _moved;

    public bool IsShown { get; private set; }

    public static SteeringHint Build(SceneObject parent)
    {
        // Between the vehicle and what is counted below it, and over neither.
        var panel = Ui.Group(parent, "Steer", Place.Bottom(0, 376, 900, 190));
        var text = ScreenLook.Text(panel, "Text", Place.Top(0, 0, 900, 90), "move_to_steer", 64, outline: 10);
        Ui.Box(panel, "Way", Place.Bottom(0, 84, 460, 20), Color.White.WithAlpha(0.5f), BoxStyle.Round).TakesPointer = false;
        var finger = Sheet.Picture(panel, "Hand", Place.Bottom(22, 0, 124, 124), MenuIcons.Hand);
        var swing = finger.Object.Add<AnimatedObject>();
        (swing.useIndependentTime, swing.loop, swing.showOnEnableDisable, swing.animDuration, swing.usePosition) = (true, true, true, 1.6f, true);
        swing.xPositionCurveAdd = Curve.Flat((0, -200), (0.8f, 200), (1.6f, -200));
        swing.yPositionCurveAdd = Curve.Constant(0);
        var hint = panel.Add<SteeringHint>();
        (hint.hand, hint.text) = (ScreenLook.Appear(panel, wait: 0.2f), text);
        return hint;
    }

    /// <summary>Where the finger does something else.</summary>
    public void Tell(string key) => text.LocalizedStringKey = key;

    /// <summary>For a level that has something of its own below the vehicle.</summary>
    public void Raise(float by)
    {
        hand.EditPositions(new Vector3(0, by, 0));
        hand.RefreshHidePos(default, true);
    }

    protected override void OnFirstFrame() => hand.HideImmediately();

    protected override void FrameStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var flier = vehicle?.ragdollController.OrNone() is { } character && (character.IsSteered && EditionSet.Heroes.HasCurrent || character.isAloft && character.Get<Jets>() is null) ? character : null;
        // Before the target the vehicle is seen from the side, and nothing is left to steer for.
        var flies = vehicle is { afterJump: true, afterFirstHit: false } && (vehicle.CanUseTurnOnInput || flier != null)
            && CameraMove.Instance?.cameraState != CameraMove.State.closeToTarget;
        var lesson = flies ? _flight : vehicle is { afterJump: false } && RigidMoveOnInput.CanMove ? _slope : null;
        // Also before it steers anything: the finger of who always moves it is in motion by then.
        if (GameManager.inGameplay && PlayerInput.AnyHeld)
            _moved += Math.Abs(PlayerInput.PointerMovement.X) / Screen.Width;
        // The hand that asks to hold comes first.
        var isShown = GameManager.inGameplay && lesson?.Goes(steers: _moved > Steered) == true;
        if (isShown == IsShown)
            return;
        IsShown = isShown;
        if (isShown)
            hand.Show();
        else
            hand.Hide();
    }
}
