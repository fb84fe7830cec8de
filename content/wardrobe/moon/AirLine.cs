namespace GameContent;

/// <summary>
/// Shows an astronaut one bottle at a time, with the coins before it, and an arrow from him to it, and behind the last one to the
/// target: nothing else hangs before that.
/// </summary>
internal sealed class AirLine : Component
{
    /// <summary>Metres from him to the arrow, and from there to the bottle at least.</summary>
    private const float Ahead = 4.5f;
    private const float Last = 2.5f;

    private const float Size = 0.62f;

    /// <summary>Of the picture.</summary>
    private const float Edge = 0.06f;

    private SceneObject _arrow = null!;
    private readonly List<AirBottle> _bottles = [];

    /// <summary>The one to fly to.</summary>
    public AirBottle? Next { get; private set; }

    public static AirLine Put(SceneBuilder s, SceneObject way)
    {
        var line = way.Add<AirLine>();
        line._arrow = s.Put("Arrow", MoonThings.Arrow, MoonThings.EarthLight, way, default, default, Size).WithoutShadow();
        line._arrow.SetActive(false);
        return line;
    }

    /// <param name="leg">Holds the bottle and all that leads to it.</param>
    public void Add(SceneObject leg, AirBottle bottle)
    {
        leg.SetActive(_bottles.Count == 0);
        _bottles.Add(bottle);
    }

    protected override void FrameStep()
    {
        var flier = RagdollController.Ins is { isAloft: true } one && !GameManager.win ? one : null;
        if (flier != null)
            Show(FindNext(flier.position.Z));
        if (Camera.Main is not { } eye)
            return;
        if (flier == null || SceneTarget.Ins.OrNone() is not { } target)
        {
            _arrow.SetActive(false);
            return;
        }
        // It points up as long as the finger is to be down: he goes on rising when it is let go.
        var to = Next is { } next ? next.Transform.Position - Vector3.UnitY * Jets.StillToRise(flier) : Bullseye.MiddleOf(target);
        _arrow.SetActive(!IsSeen(eye, to) && Lay(flier.position, to, eye.Transform.Position));
    }

    private AirBottle? FindNext(float from)
    {
        foreach (var bottle in _bottles)
            if (bottle.Enabled && bottle.Transform.Position.Z > from)
                return bottle;
        return null;
    }

    private void Show(AirBottle? next)
    {
        if (next == Next)
            return;
        Next = next;
        next?.Transform.Parent!.Object.SetActive(true);
        // What was missed is behind him.
        foreach (var bottle in _bottles)
            if (bottle != next && bottle.Enabled)
                bottle.Transform.Parent!.Object.SetActive(false);
    }

    /// <summary>What is in the picture needs no arrow, which would only lie before it.</summary>
    private static bool IsSeen(Camera eye, Vector3 place) =>
        eye.WorldToViewport(place) is { X: > Edge and < 1 - Edge, Y: > Edge and < 1 - Edge, Z: > 0 };

    /// <returns>There is room for it.</returns>
    private bool Lay(Vector3 from, Vector3 to, Vector3 eye)
    {
        var way = to - from;
        if (Ahead > way.Length() - Last)
            return false;
        // It lies in the picture, and is never seen from its edge.
        var at = from + Maths.Normalise(way) * Ahead;
        var toEye = Maths.Normalise(eye - at);
        var seen = way - toEye * Vector3.Dot(way, toEye);
        _arrow.Transform.Position = at;
        _arrow.Transform.Rotation = Maths.LookRotation(seen, Vector3.Cross(seen, toEye));
        return true;
    }
}
