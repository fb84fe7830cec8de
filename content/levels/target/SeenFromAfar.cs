namespace GameContent;

/// <summary>
/// Draws a target's disc larger the farther away the camera is, so that players find it at a glance from the ramp. Only the drawn disc
/// grows. From close up it is as large as the area that counts as a hit.
/// </summary>
internal sealed class SeenFromAfar : Component
{
    /// <summary>
    /// How much the distant target is enlarged. With 0 it keeps its true size, with 1 it looks equally large from every distance.
    /// </summary>
    private const float ShrinkingUndone = 0.6f;

    /// <summary>
    /// In the menu, the target is drawn at least at this multiple of its real size. Otherwise, a near target would be lost among its
    /// surroundings.
    /// </summary>
    private const float MinSizeInMenu = 1.75f;

    /// <summary>
    /// While the vehicle rolls down the ramp, the target is drawn at least at this multiple of its real size. It shrinks back during
    /// take-off, when the camera looks back and doesn't see it.
    /// </summary>
    private const float MinSizeOnSlope = 2.3f;

    /// <summary>
    /// How much the distant target is enlarged while the vehicle rolls down the ramp. With 0 it keeps its true size, with 1 it looks
    /// equally large from every distance.
    /// </summary>
    private const float ShrinkingUndoneOnSlope = 0.76f;

    /// <summary>Time in which the target shrinks back during take-off, in seconds.</summary>
    private const float JumpTime = 0.5f;

    /// <summary>
    /// In the menu, a moving target moves sideways by only this share of its real movement, so that it stays away from the things beside
    /// the course.
    /// </summary>
    private const float SwayShareInMenu = 0.7f;

    /// <summary>Time from the start of a run until the target is drawn at its real place, in seconds.</summary>
    private const float SettleTime = 3;

    /// <summary>The single mesh that replaces the tiles from a distance.</summary>
    public Renderer disc = null!;

    public ClearView tiles = null!;

    /// <summary>
    /// The objects that are enlarged together with the target. Their lower ends stay in place. Each has the target's position as its
    /// origin.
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

    /// <summary>Current lower limit of the factor by which the target is enlarged.</summary>
    private float _minSize = 1;

    private float _shrinkingUndone = ShrinkingUndone;

    /// <summary>The target is drawn closer to the middle of the course than it is: at this fraction of its real distance.</summary>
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
        // Use at most the distance from the ramp's end (z = 0) to the target. If the target grew further, it would cover the displays at
        // the top of the screen.
        var growth = LargeFromAfar.Growth(Math.Min(distance, place.Z), LargeFromAfar.Near, _shrinkingUndone);
        Grown = Math.Max(growth, distance < LargeFromAfar.Near ? 1 : _minSize);
        // Before a run, a swaying target appears near its real place. Every other target appears in the middle of the course.
        if (!GameManager.wasInGameplay)
            _sidewaysShare = isMoving ? SwayShareInMenu : 0;
        _sidewaysShare = Maths.MoveTowards(_sidewaysShare, 1, Time.Delta / SettleTime);
        var sideways = place.X * (Grown * _sidewaysShare - 1) / Transform.Scale.X;
        foreach (var part in parts)
        {
            part.LocalScale = new Vector3(Grown);
            part.LocalPosition = new Vector3(sideways, Bullseye.Foot * (1 - Grown), 0);
        }
        // Once the camera is near, replace the enlarged disc with the real tiles for the rest of the run, because the tiles may break from
        // now on.
        if (distance < LargeFromAfar.Near)
            disc.Enabled = Enabled = tiles.TakeOver();
    }
}
