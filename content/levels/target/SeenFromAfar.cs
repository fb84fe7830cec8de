namespace GameContent;

/// <summary>
/// Makes a target larger for the eye the farther off it is, as a painter would: a glance finds it from the ramp on. Only
/// what is seen grows; from near the disc is as large as what has to be hit.
/// </summary>
internal sealed class SeenFromAfar : Component
{
    /// <summary>See <see cref="LargeFromAfar.Growth"/>.</summary>
    private const float Held = 0.6f;

    /// <summary>Times its true size, at least: in the menu a near one would be lost among all that stands around it.</summary>
    private const float LeastInMenu = 1.75f;

    /// <summary>The same on the way down, where all eyes are on it. While the leap is seen from the front it shrinks unseen.</summary>
    private const float LeastOnSlope = 2.3f;
    private const float HeldOnSlope = 0.76f;
    private const float Leaping = 0.5f;

    /// <summary>
    /// Of its way to each side, what is seen in the menu: it stays before the sky, between what stands beside the course.
    /// </summary>
    private const float InMenu = 0.7f;

    /// <summary>Seconds from the start of a run until it is seen where it is.</summary>
    private const float Settling = 3;

    /// <summary>Stands for the tiles as long as they are too small.</summary>
    public Renderer disc = null!;

    public ClearView tiles = null!;

    /// <summary>What grows, up from the target's foot. Each stands in the target's place.</summary>
    public Transform[] parts = [];

    /// <summary>To and fro in the wind.</summary>
    public bool isMoving;

    /// <summary>Times its true size.</summary>
    public float Grown { get; private set; } = 1;

    /// <summary>For what belongs to the target.</summary>
    public SceneObject AddPart(SceneBuilder s, string name)
    {
        var part = s.Object(name, Object);
        parts = [.. parts, part.Transform];
        return part;
    }

    /// <summary>Times its true size, however near it is.</summary>
    private float _least = 1;

    private float _held = Held;

    /// <summary>Of its place beside the middle, how much is seen.</summary>
    private float _aside;

    protected override void LateStep()
    {
        if (Camera.Main is not { } camera)
            return;
        var place = Transform.Position;
        var off = Vector3.Distance(camera.Transform.Position, place);
        var isOnSlope = GameManager.wasInGameplay && SlopeView.IsHere && NewCarCounterManager.Instance?.CarScript is { afterJump: false };
        _held = Maths.MoveTowards(
            _held,
            isOnSlope ? HeldOnSlope : Held,
            (HeldOnSlope - Held) / (isOnSlope ? Settling / 2 : Leaping) * Time.Delta
        );
        _least = !GameManager.wasInGameplay ? LeastInMenu
            : isOnSlope ? Maths.MoveTowards(_least, LeastOnSlope, (LeastOnSlope - LeastInMenu) / Settling * Time.Delta)
            : Maths.MoveTowards(_least, 1, (LeastOnSlope - 1) / Leaping * Time.Delta);
        // From the ramp, which ends at z 0, it would grow into the gauges at the top of the picture.
        Grown = Math.Max(LargeFromAfar.Growth(Math.Min(off, place.Z), LargeFromAfar.Near, _held), off < LargeFromAfar.Near ? 1 : _least);
        // One that sways in the wind does so for the eye, too: all others stand in the middle until a run begins.
        if (!GameManager.wasInGameplay)
            _aside = isMoving ? InMenu : 0;
        _aside = Maths.MoveTowards(_aside, 1, Time.Delta / Settling);
        var aside = place.X * (Grown * _aside - 1) / Transform.Scale.X;
        foreach (var part in parts)
        {
            part.LocalScale = new Vector3(Grown);
            part.LocalPosition = new Vector3(aside, Bullseye.Foot * (1 - Grown), 0);
        }
        // Whoever has come near knows how large it is, and may have broken it.
        if (off < LargeFromAfar.Near)
            disc.Enabled = Enabled = tiles.TakeOver();
    }
}
