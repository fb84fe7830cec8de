namespace GameContent;

/// <summary>
/// Blades, pebbles and litter around a vehicle that has come down, where the eye is near the ground; after a win there is
/// confetti, too. A few strips across the way go along with it.
/// </summary>
internal sealed class Underfoot : Component
{
    /// <summary>Metres of a strip along the way.</summary>
    public const float Length = 5;

    private const int Strips = 5;

    /// <summary>Metres before the eye, where the vehicle is.</summary>
    private const float Ahead = 7;

    /// <summary>Metres in which a strip that comes near grows out of the ground.</summary>
    private const float Growing = 3;

    // Ground that is level enough, in metres, and how far below a vehicle it is looked for.
    private const float Level = 1.2f;
    private const float Deepest = 40;

    public (GroundCover Cover, float From, float To)[] covers = [];
    public MeshRenderer[] strips = [];
    public MeshRenderer[] papers = [];

    private SlowMotionCamera? _recorder;
    private Mesh[][] _meshes = [];
    private Material[] _paints = [];
    private float _height;

    public static void Build(
        SceneBuilder s,
        SceneObject scenery,
        (GroundCover Cover, float From, float To)[] covers,
        bool isDark,
        Tint? tint
    )
    {
        covers = Array.FindAll(covers, static cover => cover.Cover.Close != null);
        if (covers.Length == 0)
            return;
        var underfoot = s.Object("Underfoot", scenery).Add<Underfoot>();
        underfoot.covers = covers;
        underfoot._meshes = Array.ConvertAll(
            covers,
            cover => tint != null ? Array.ConvertAll(cover.Cover.Strips(), tint.On) : cover.Cover.Strips()
        );
        underfoot._paints = Array.ConvertAll(covers, cover => cover.Cover.ClosePaint(isDark));
        underfoot.strips = new MeshRenderer[Strips];
        underfoot.papers = new MeshRenderer[Strips];
        for (var i = 0; i < Strips; i++)
        {
            var strip = s.Put("Strip", covers[0].Cover.Strips()[0], underfoot._paints[0], underfoot.Object).WithoutShadow();
            underfoot.strips[i] = strip.Get<MeshRenderer>()!;
            underfoot.papers[i] = s.Put("Paper", Details.Confetti, Paints.Matte, strip).WithoutShadow().Get<MeshRenderer>()!;
            underfoot.strips[i].Enabled = underfoot.papers[i].Enabled = false;
        }
    }

    protected override void OnFirstFrame()
    {
        _recorder = SlowMotionCamera.Instance;
    }

    protected override void LateStep()
    {
        if (
            !Quality.DrawsShadows
            || NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle
            || !(vehicle.braking || GameManager.win)
            || (_recorder.OrNone()?.Eye ?? Camera.Main) is not { } camera
        )
            return;
        if (vehicle.isOnWaterHit)
        {
            // Over water it would hang in the air.
            foreach (var strip in strips)
                strip.Object.SetActive(false);
            return;
        }
        if (
            Casts.Ray(
                vehicle.Rigid.Position,
                -Vector3.UnitY,
                out var ground,
                Deepest,
                1 << RearWheelDrive.DefaultLayerValue,
                triggers: false
            )
            && ground.Collider.Body is null
            && Math.Abs(ground.Point.Y) < Level
        )
            _height = ground.Point.Y;
        var eye = camera.Transform.Position;
        var way = Maths.Normalise(camera.Transform.Forward with { Y = 0 });
        var middle = eye.Z + way.Z * Ahead;
        var first = (int)MathF.Floor(middle / Length) - Strips / 2;
        for (var number = first; number < first + Strips; number++)
            Lay(number, middle);
    }

    private void Lay(int number, float middle)
    {
        // Each place always has the same.
        var strip = strips[InTurn(number, Strips)];
        var paper = papers[InTurn(number, Strips)];
        var from = number * Length;
        var kind = covers.Length - 1;
        while (kind >= 0 && (from < covers[kind].From || from >= covers[kind].To))
            kind--;
        strip.Enabled = kind >= 0;
        paper.Enabled = kind >= 0 && GameManager.win;
        if (kind < 0)
            return;
        strip.Mesh = _meshes[kind][InTurn(number, _meshes[kind].Length)];
        strip.SharedMaterial = _paints[kind];
        strip.Transform.Position = new Vector3(0, _height, from);
        var left = (Strips / 2 * Length - Math.Abs(from + Length / 2 - middle) + Length / 2) / Growing;
        strip.Transform.LocalScale = new Vector3(1, Maths.Clamp(left, 0.01f, 1), 1);
    }

    private static int InTurn(int number, int of) => (number % of + of) % of;
}
