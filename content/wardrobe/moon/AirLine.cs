namespace GameContent;

/// <summary>Shows an astronaut one bottle at a time, with the coins before it, and a line of arrows from him to it: nothing else hangs before the target.</summary>
internal sealed class AirLine : Component
{
    private const int Arrows = 3;

    // Metres: from him to the first arrow, from one to the next, and from the last one to the bottle.
    private const float First = 3.6f;
    private const float Pitch = 3.2f;
    private const float Last = 2.5f;

    private readonly SceneObject[] _arrows = new SceneObject[Arrows];
    private readonly List<AirBottle> _bottles = [];

    /// <summary>The one to fly to.</summary>
    public AirBottle? Next { get; private set; }

    public static AirLine Put(SceneBuilder s, SceneObject way)
    {
        var line = way.Add<AirLine>();
        for (var i = 0; i < Arrows; i++)
        {
            line._arrows[i] = s.Put("Arrow", MoonThings.Arrow, MoonThings.EarthLight, way).WithoutShadow();
            line._arrows[i].SetActive(false);
        }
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
        var flier = RagdollController.Ins is { isAloft: true } one ? one : null;
        if (flier != null)
            Show(FindNext(flier.position.Z));
        if (Camera.Main is not { Transform.Position: var eye })
            return;
        for (var i = 0; i < Arrows; i++)
            _arrows[i].SetActive(flier != null && Next != null && Lay(_arrows[i].Transform, First + i * Pitch, flier.position, Next.Transform.Position, eye));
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

    /// <returns>There is room for it.</returns>
    private static bool Lay(Transform arrow, float away, Vector3 from, Vector3 to, Vector3 eye)
    {
        var way = to - from;
        if (away > way.Length() - Last)
            return false;
        way = Maths.Normalise(way);
        (arrow.Position, arrow.Rotation) = (from + way * away, Maths.LookRotation(way, Vector3.Cross(way, eye - from)));
        return true;
    }
}
