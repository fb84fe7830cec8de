namespace GameContent;

/// <summary>
/// Draws a disc target larger the farther away the camera is, so that players find it at a glance from the ramp. Only its look
/// grows; from close up it is as large as the area that counts as a hit.
/// </summary>
internal sealed class SeenFromAfar : Component
{
    /// <summary>How much of the usual shrinking with distance is undone, from 0 to 1.</summary>
    private const float ShrinkingUndone = 0.6f;

    /// <summary>Minimum size in the menu, as a factor. Without it, a near target would be lost among its surroundings.</summary>
    private const float MinSizeInMenu = 1.75f;

    /// <summary>
    /// Smallest size of the target while the vehicle rolls down the ramp, as a factor. The target shrinks back during the jump, when
    /// the camera doesn't see it.
    /// </summary>
    private const float MinSizeOnSlope = 2.3f;

    /// <summary>How much of the usual shrinking with distance is undone while the vehicle rolls down the ramp, from 0 to 1.</summary>
    private const float ShrinkingUndoneOnSlope = 0.76f;

    /// <summary>Time in which the target shrinks back during the jump, in seconds.</summary>
    private const float JumpTime = 0.5f;

    /// <summary>
    /// Share of its sideways movement that a moving target shows in the menu. It stays in front of the sky, clear of the things
    /// beside the course.
    /// </summary>
    private const float SwayShareInMenu = 0.7f;

    /// <summary>Time from the start of a run until the target is drawn at its real place, in seconds.</summary>
    private const float SettleTime = 3;

    /// <summary>The single mesh that replaces the tiles from a distance.</summary>
    public Renderer disc = null!;

    public ClearView tiles = null!;

    /// <summary>
    /// The objects that are enlarged, upward from the target's foot. Each has the target's place as its origin.
    /// </summary>
    public Transform[] parts = [];

    /// <summary>Whether the target sways in the wind.</summary>
    public bool isMoving;

    /// <summary>Current size of the target as it is drawn, as a factor of its true size.</summary>
    public float Grown { get; private set; } = 1;

    /// <summary>Adds an object that is enlarged together with the target.</summary>
    public SceneObject AddPart(SceneBuilder s, string name)
    {
        var part = s.Object(name, Object);
        parts = [.. parts, part.Transform];
        return part;
    }

    /// <summary>Current minimum size, as a factor.</summary>
    private float _minSize = 1;

    private float _shrinkingUndone = ShrinkingUndone;

    /// <summary>Share of the target's distance from the course's middle that is shown now.</summary>
    private float _sidewaysShare;

    protected override void LateStep()
    {
        if (Camera.Main is not { } camera)
            return;
        var place = Transform.Position;
        var distance = Vector3.Distance(camera.Transform.Position, place);
        var isOnSlope = GameManager.wasInGameplay && SlopeView.IsHere && NewCarCounterManager.Instance?.CarScript is { afterJump: false };
        _shrinkingUndone = Maths.MoveTowards(
            _shrinkingUndone,
            isOnSlope ? ShrinkingUndoneOnSlope : ShrinkingUndone,
            (ShrinkingUndoneOnSlope - ShrinkingUndone) / (isOnSlope ? SettleTime / 2 : JumpTime) * Time.Delta
        );
        _minSize = !GameManager.wasInGameplay ? MinSizeInMenu
            : isOnSlope ? Maths.MoveTowards(_minSize, MinSizeOnSlope, (MinSizeOnSlope - MinSizeInMenu) / SettleTime * Time.Delta)
            : Maths.MoveTowards(_minSize, 1, (MinSizeOnSlope - 1) / JumpTime * Time.Delta);
        // Counts only the distance from the ramp's end (z = 0), because a target that grew further would cover the gauges at the
        // top of the frame.
        var growth = LargeFromAfar.Growth(Math.Min(distance, place.Z), LargeFromAfar.Near, _shrinkingUndone);
        Grown = Math.Max(growth, distance < LargeFromAfar.Near ? 1 : _minSize);
        // Before a run, only swaying targets are drawn beside the middle.
        if (!GameManager.wasInGameplay)
            _sidewaysShare = isMoving ? SwayShareInMenu : 0;
        _sidewaysShare = Maths.MoveTowards(_sidewaysShare, 1, Time.Delta / SettleTime);
        var sideways = place.X * (Grown * _sidewaysShare - 1) / Transform.Scale.X;
        foreach (var part in parts)
        {
            part.LocalScale = new Vector3(Grown);
            part.LocalPosition = new Vector3(sideways, Bullseye.Foot * (1 - Grown), 0);
        }
        // Shows the real tiles from close up for the rest of the run, because they may be broken from now on.
        if (distance < LargeFromAfar.Near)
            disc.Enabled = Enabled = tiles.TakeOver();
    }
}
