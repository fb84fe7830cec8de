/*
 * Renders the parked cars through a second camera into a picture on the screen while a slingshot
 * car waits to be thrown. Build makes the camera and its panel, both off, and the first frame
 * places the camera. After that, each frame follows the flying shot, and when aiming resumes, Tell
 * turns the place where it ended into the label's text and clears it for the next shot.
 */
using Palvane.Localization;

namespace GameContent;

/// <summary>Shows what the slingshot aims at, as long as its car has not left it.</summary>
internal sealed class Spyglass : Component
{
    private const int Width = 500;
    private const int Height = 280;

    public Camera eye = null!;
    public SceneObject panel = null!;

    /// <summary>What is to be hit, or how the last shot has missed it.</summary>
    public Label aim = null!;

    /// <summary>Metres above the ground at which a car has come down.</summary>
    private const float Low = 2;

    private SceneCar2D[] _cars = [];
    private float _middle;

    /// <summary>Where the last shot came down.</summary>
    private float? _end;
    private bool _isDown;
    private int _hits;

    public static void Build(SceneBuilder s)
    {
        var picture = new RenderTexture(Width, Height, 24);
        var eye = s.Object("Spyglass").Add<Camera>();
        (eye.Target, eye.FieldOfView, eye.Far, eye.Enabled) = (picture, 36, 900, false);

        var frame = Ui.Box(Ui.Canvas("Canvas-Spyglass", order: 3), "Frame", Place.TopRight(36, 454, Width, Height), ScreenLook.Card with { Radius = 36 });
        frame.TakesPointer = false;
        Ui.Texture(frame.Object, "Picture", Place.Fill(14), picture).TakesPointer = false;
        var glass = eye.Object.Add<Spyglass>();
        glass.aim = ScreenLook.Text(frame.Object, "Aim", Place.Bottom(0, -62, Width + 40, 84), "hit_all_cars", 58, outline: 10);
        (glass.eye, glass.panel) = (eye, frame.Object);
        frame.Object.SetActive(false);
    }

    /// <summary>As near as all parked cars allow.</summary>
    protected override void OnFirstFrame()
    {
        _cars = [.. Search.All<SceneCar2D>()];
        var (first, last) = (float.MaxValue, float.MinValue);
        foreach (var car in _cars)
            (first, last) = (Math.Min(first, car.Transform.Position.X), Math.Max(last, car.Transform.Position.X));
        // Without cars this is 0, and the clamp below leaves a width of 20.
        _middle = (first + last) / 2;
        var width = Math.Max(last - first, 0) + 20;
        // Distance at which the width just fills the picture: cars at 20 and 40 give a width of 40
        // and, at 36 degrees and an aspect of 500/280, about 34.5.
        var away = width / (2 * MathF.Tan(eye.FieldOfView / 2 * Maths.ToRadians) * eye.Aspect);
        Transform.Position = new Vector3(_middle, 0.18f * width, -away);
    }

    protected override void FrameStep()
    {
        // Follows the car until it first sinks below Low, then keeps that X, so rolling on doesn't
        // count.
        if (!_isDown && SlingshotController.Instance?.CurrentCar is { afterJump: true } shot)
            (_end, _isDown) = (shot.Transform.Position.X, shot.Transform.Position.Y < Low && shot.carRigid.Velocity.Y < 0);
        var isAiming = SlingshotController.Instance?.CurrentCar is { afterJump: false }
            && BoardManager.Instance is { CurrentBoard: Board.playMenu or Board.liveOps_playMenu or Board.gamePlayLO };
        // The camera's state serves as memory, so Tell runs only when aiming starts again.
        if (eye.Enabled == isAiming)
            return;
        eye.Enabled = isAiming;
        panel.SetActive(isAiming);
        if (isAiming)
            Tell();
    }
    private void Tell()
    {
        var hits = _cars.Count(static car => car == null || car.IsDestroyed);
        // With cars at 20 and 40, a miss ending at 24 is too short, one at 30 too far.
        aim.LocalizedStringKey = _end is not { } end || hits > _hits ? "hit_all_cars" : end < _middle ? "too_short" : "too_far";
        (_end, _isDown, _hits) = (null, false, hits);
    }
}
