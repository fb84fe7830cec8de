namespace GameContent;

/// <summary>
/// Grass, pebbles and litter around a vehicle that has come down, where the camera is close to the ground. After a win there is confetti
/// too. The ground cover consists of a few strips across the course, which move along with the camera.
/// </summary>
internal sealed class CloseGround : Component
{
    /// <summary>Length of each strip of ground cover, measured along the course, in metres.</summary>
    public const float Length = 5;

    private const int StripCount = 5;

    /// <summary>Distance from the camera to the vehicle, in metres.</summary>
    private const float VehicleDistance = 7;

    /// <summary>
    /// New strips of ground cover don't appear suddenly. They grow to their full height while the camera moves this far, in metres.
    /// </summary>
    private const float GrowDistance = 3;

    /// <summary>Ground up to this height counts as level, in metres.</summary>
    private const float MaxGroundHeight = 1.2f;

    /// <summary>Length of the ray that finds the ground below the vehicle, in metres.</summary>
    private const float SearchDepth = 40;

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
        var underfoot = s.Object("Underfoot", scenery).Add<CloseGround>();
        underfoot.covers = covers;
        underfoot._meshes = Array.ConvertAll(
            covers,
            cover => tint != null ? Array.ConvertAll(cover.Cover.Strips(), tint.On) : cover.Cover.Strips()
        );
        underfoot._paints = Array.ConvertAll(covers, cover => cover.Cover.ClosePaint(isDark));
        underfoot.strips = new MeshRenderer[StripCount];
        underfoot.papers = new MeshRenderer[StripCount];
        for (var i = 0; i < StripCount; i++)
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
            || (_recorder.OrNone()?.ActiveCamera ?? Camera.Main) is not { } camera
        )
            return;
        if (vehicle.isOnWaterHit)
        {
            // Hides the strips over water, where they would otherwise hang in the air.
            foreach (var strip in strips)
                strip.Object.SetActive(false);
            return;
        }
        if (
            Casts.Ray(
                vehicle.Rigid.Position,
                -Vector3.UnitY,
                out var ground,
                SearchDepth,
                1 << RearWheelDrive.DefaultLayerValue,
                triggers: false
            )
            && ground.Collider.Body is null
            && Math.Abs(ground.Point.Y) < MaxGroundHeight
        )
            _height = ground.Point.Y;
        var cameraPosition = camera.Transform.Position;
        var direction = Maths.Normalise(camera.Transform.Forward with { Y = 0 });
        var middle = cameraPosition.Z + direction.Z * VehicleDistance;
        var first = (int)MathF.Floor(middle / Length) - StripCount / 2;
        for (var number = first; number < first + StripCount; number++)
            Lay(number, middle);
    }

    private void Lay(int number, float middle)
    {
        // Select the strip by its number along the course, so that a place always has the same strip.
        var strip = strips[InTurn(number, StripCount)];
        var paper = papers[InTurn(number, StripCount)];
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
        var left = (StripCount / 2 * Length - Math.Abs(from + Length / 2 - middle) + Length / 2) / GrowDistance;
        strip.Transform.LocalScale = new Vector3(1, Maths.Clamp(left, 0.01f, 1), 1);
    }

    private static int InTurn(int number, int of) => (number % of + of) % of;
}
