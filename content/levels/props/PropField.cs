namespace GameContent;

/// <summary>
/// Places heaps of things that vehicles crash into. They stand still until something hits them, and their places vary a little
/// from run to run.
/// </summary>
internal sealed class PropField
{
    private const float ConeMass = 4;

    /// <summary>Maximum random offset of a heap from its place, in metres.</summary>
    private const float MaxOffset = 0.12f;

    /// <summary>
    /// Distance between two rows of heaps at the start of the course section, in metres. Rows get denser toward its end, so that longer
    /// flights smash more.
    /// </summary>
    private const float FirstSpacing = 13;

    /// <summary>Distance between two rows of heaps at the end of the course section, in metres.</summary>
    private const float LastSpacing = 4.5f;

    /// <summary>Distance between two of the scattered piles in front of the rows, in metres.</summary>
    private const float PileSpacing = 33;

    /// <summary>Maximum number of scattered piles in front of the rows.</summary>
    private const int MaxPiles = 4;

    /// <summary>Share of its speed that a vehicle loses with each thing that it hits.</summary>
    private const float Drag = 0.08f;

    /// <summary>
    /// The value of <see cref="Drag"/> for a row of heaps across a road. The row has a gap to drive through. A vehicle that misses the gap
    /// hits many things at once, so each of them costs less speed.
    /// </summary>
    private const float BarDrag = 0.02f;

    // The usual kinds of heaps, in order from the start of the course to its end. Longer flights reach more kinds.
    public static readonly Heap[] UsualHeaps = [Heap.Tyres, Heap.Barrels, Heap.Bales, Heap.Crates, Heap.Balls];

    private readonly SceneBuilder _scene;
    private readonly SceneObject _field;
    private readonly SmashEffects _effects;
    private readonly Material _paint;
    private readonly float _drag;

    private PropField(SceneBuilder scene, SceneObject parent, Vector3 at, PropKit kit, float drag = 0)
    {
        _scene = scene;
        _field = scene.Object("Props", parent, at);
        _field.Add<ClearView>().bySize = true;
        if (Levels.IsProduct)
            _field.Add<ClearNumber>();
        _effects = new SmashEffects(scene, _field);
        _paint = kit.Paint;
        _drag = drag;
    }

    /// <param name="at">Middle of the front edge of the area with heaps.</param>
    /// <param name="rows">Number of rows.</param>
    public static void Build(SceneBuilder s, SceneObject parent, Vector3 at, int rows, PropKit? kit = null)
    {
        kit ??= PropKit.Yard;
        var field = new PropField(s, parent, at, kit);
        for (var i = -4; i <= 4; i++)
            field.AddCone(kit.Cone, new Vector3(i * 1.5f, 0, -3 - i * i * 0.12f));
        for (var row = 0; row < rows; row++)
            for (var column = -1; column <= 1; column++)
            {
                var isOfBarrels = (row + column) % 3 == 0;
                field.AddHeap(
                    isOfBarrels ? kit.HeapOfBarrels : kit.HeapOfCrates,
                    new Vector3(column * 4 + row % 2 * 2 - 1, 0, row * 3.4f),
                    isOfBarrels ? 2 : 2 + (row + column & 1)
                );
            }
    }

    /// <summary>Places rows of heaps along a stretch of the course. Each heap slows the vehicle down.</summary>
    /// <param name="heaps">Kinds of heaps, in order from the start of the stretch to its end.</param>
    public static void Lay(SceneBuilder s, SceneObject parent, float from, float to, Heap[]? heaps = null, PropKit? kit = null)
    {
        heaps ??= UsualHeaps;
        var field = new PropField(s, parent, default, kit ?? PropKit.Yard, Drag);
        for (var z = from; z < to;)
        {
            var progress = (z - from) / (to - from);
            var heap = heaps[(int)(progress * heaps.Length)];
            var sideways = Chance.Range(-0.8f, 0.8f);
            // Move the largest heap to the middle.
            Span<int> widths = [Chance.Range(2, 4), Chance.Range(2, 4), Chance.Range(2, 4)];
            widths.Sort();
            (widths[1], widths[2]) = (widths[2], widths[1]);
            for (var column = 0; column < widths.Length; column++)
                field.AddHeap(heap, new Vector3((column - 1) * 4.6f + sideways, 0, z), widths[column]);
            z += Maths.Lerp(FirstSpacing, LastSpacing, progress);
        }
    }

    /// <summary>
    /// Places a row of heaps across a road, with a gap to steer through. Heaps slow the vehicle down and pay nothing.
    /// </summary>
    /// <param name="gap">Column of the gap: -1 is left, 0 the middle and 1 right. Any other number leaves no gap.</param>
    public static void Bar(SceneBuilder s, SceneObject parent, Vector3 middle, int gap, PropKit kit)
    {
        var field = new PropField(s, parent, middle, kit, BarDrag);
        // Move the other heaps a metre away from the gap, so that a truck fits through.
        var isOpen = gap is >= -1 and <= 1;
        for (var column = -1; column <= 1; column++)
            if (column != gap)
                field.AddHeap(
                    (gap + column & 1) == 0 ? kit.HeapOfCrates : kit.HeapOfBarrels,
                    new Vector3(column * 4.6f - (isOpen ? gap : 0), 0, 0),
                    3
                );
        foreach (var prop in field._field.AllBelow<KinematicRigid>())
            prop.Object.Tag = HitTags.HitPointAdded;
    }

    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, Heap heap, PropKit kit) =>
        new PropField(s, parent, at, kit).AddHeap(heap, default, 3);

    /// <summary>
    /// Places a few large piles with free ground between them, so that vehicles that land early hit something too. These piles
    /// don't slow vehicles down.
    /// </summary>
    public static void Scatter(SceneBuilder s, SceneObject parent, float from, float to, Heap[] heaps, PropKit? kit = null)
    {
        var piles = Math.Min((int)MathF.Round((to - from) / PileSpacing), MaxPiles);
        if (piles <= 0)
            return;
        var field = new PropField(s, parent, default, kit ?? PropKit.Yard);
        for (var pile = 0; pile < piles; pile++)
            for (var column = -1; column <= 1; column++)
                field.AddHeap(
                    heaps[(pile + column * column) % heaps.Length],
                    // Also put heaps far to each side, for vehicles that drift.
                    new Vector3(
                        (pile % 2 * 2 - 1) * 2.2f + column * 4.6f,
                        0,
                        from + (pile + 0.5f) * (to - from) / piles + column * column * 2.6f
                    ),
                    column == 0 ? 4 : 3
                );
    }

    /// <summary>
    /// Builds a heap across the course: a pyramid that is only one thing deep. All its things have the same colour, because many small
    /// colours would distract from the target.
    /// </summary>
    private void AddHeap(Heap heap, Vector3 at, int width)
    {
        at += new Vector3(Chance.Range(-MaxOffset, MaxOffset), 0, Chance.Range(-MaxOffset, MaxOffset));
        var number = Chance.Range(0, 3);
        var all = _scene.Object("Heap", _field);
        var below = new List<KinematicRigid>();
        for (var level = 0; level < width; level++)
        {
            var here = new List<KinematicRigid>();
            for (var i = 0; i < width - level; i++)
            {
                var place = at + new Vector3((i - (width - level - 1) / 2f) * heap.Size.X * 1.06f, level * heap.Size.Y, 0);
                var prop = AddProp(all, heap, place, number);
                // Things higher up in the heap are thrown less far, and fall when one of the two things below them is hit.
                prop.addCarVelocityMultiplier = 0.7f - 0.18f * level;
                if (level > 0)
                    foreach (var holder in (KinematicRigid[])[below[i], below[i + 1]])
                        holder.relatedKinematics.Add(prop);
                here.Add(prop);
            }
            below = here;
        }
    }

    private KinematicRigid AddProp(SceneObject parent, Heap heap, Vector3 foot, int number)
    {
        var mesh = heap.Look(number);
        var prop = Put(parent, mesh, foot + new Vector3(0, heap.Foot * heap.Size.Y, 0), heap.Scale, heap.Mass);
        var box = prop.Get<BoxCollider>()!;
        box.Size = heap.Size / heap.Scale;
        box.Center = new Vector3(0, (0.5f - heap.Foot) * heap.Size.Y / heap.Scale, 0);
        if (heap.Sounds is { } sounds)
            prop.playSoundClips = sounds;
        var smashing = _effects.AddTo(prop, heap.Pieces);
        if (_drag > 0)
            prop.Object.Add<SlowDownTrigger>().slowDownPercent = _drag;
        smashing.shade = foot.Y == 0 ? AddShade(parent, foot, heap.Size.X) : null;
        return prop;
    }

    private void AddCone(Mesh mesh, Vector3 at)
    {
        var cone = Put(_field, mesh, at, 1, ConeMass);
        var box = cone.Get<BoxCollider>()!;
        box.Size = new Vector3(0.5f, 0.8f, 0.5f);
        box.Center = new Vector3(0, 0.4f, 0);
        cone.playSoundClips = PropSounds.Rubber;
    }

    private KinematicRigid Put(SceneObject parent, Mesh mesh, Vector3 at, float scale, float mass)
    {
        var thing = _scene.Put(mesh.Name, mesh, _paint, parent, at, new Vector3(0, at.X * 7 % 9, 0), scale);
        thing.Add<BoxCollider>();
        var body = thing.Add<Body>();
        body.Mass = mass;
        body.Interpolation = Interpolation.Interpolate;
        return thing.Add<KinematicRigid>();
    }

    private SceneObject AddShade(SceneObject parent, Vector3 at, float width)
    {
        var shade = _scene.Put("Shade", SoftShade.Spot, SoftShade.Paint, parent, at with { Y = 0.08f }).WithoutShadow();
        shade.Transform.LocalScale = new Vector3(width * 1.85f);
        return shade;
    }
}
