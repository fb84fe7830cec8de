namespace GameContent;

/// <summary>Heaps of things in the vehicle's way. They stand still until it comes, and a little differently in each run.</summary>
internal sealed class PropField
{
    private const float ConeMass = 4;

    /// <summary>Metres by which a heap may stand beside its place.</summary>
    private const float Stray = 0.12f;

    // From row to row on the way: the better the flight, the more there is to smash.
    private const float FirstPitch = 13;
    private const float LastPitch = 4.5f;

    // Before them.
    private const float PilePitch = 33;
    private const int MostPiles = 4;

    /// <summary>The share of its speed that a vehicle leaves in each thing on the way to a target.</summary>
    private const float Drag = 0.05f;

    // Whoever comes farther finds what he has not smashed before.
    public static readonly Heap[] OnTheWay = [Heap.Tyres, Heap.Barrels, Heap.Bales, Heap.Crates, Heap.Balls];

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

    /// <param name="at">The middle of the side that the vehicle comes to.</param>
    /// <param name="rows">From the first to the last.</param>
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

    /// <summary>Rows all along a stretch of the way. Each takes some of the vehicle's speed: a longer flight ends farther on.</summary>
    /// <param name="heaps">What they are of, from one end to the other.</param>
    public static void Lay(SceneBuilder s, SceneObject parent, float from, float to, Heap[]? heaps = null, PropKit? kit = null)
    {
        heaps ??= OnTheWay;
        var field = new PropField(s, parent, default, kit ?? PropKit.Yard, Drag);
        for (var z = from; z < to;)
        {
            var way = (z - from) / (to - from);
            var heap = heaps[(int)(way * heaps.Length)];
            var aside = Chance.Range(-0.8f, 0.8f);
            // The largest stands in the middle.
            Span<int> widths = [Chance.Range(2, 4), Chance.Range(2, 4), Chance.Range(2, 4)];
            widths.Sort();
            (widths[1], widths[2]) = (widths[2], widths[1]);
            for (var column = 0; column < widths.Length; column++)
                field.AddHeap(heap, new Vector3((column - 1) * 4.6f + aside, 0, z), widths[column]);
            z += Maths.Lerp(FirstPitch, LastPitch, way);
        }
    }

    /// <summary>A row across a road. Whoever misses its gap leaves speed there, and is not paid for that.</summary>
    /// <param name="gap">-1, 0 or 1: from left to right; another number: it has none.</param>
    public static void Bar(SceneBuilder s, SceneObject parent, Vector3 middle, int gap, PropKit kit)
    {
        var field = new PropField(s, parent, middle, kit, Drag);
        // A metre more room for a truck that goes through it.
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

    /// <summary>One heap beside the middle of a way.</summary>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, Heap heap, PropKit kit) =>
        new PropField(s, parent, at, kit).AddHeap(heap, default, 3);

    /// <summary>
    /// A few large piles with free ground between them, so that whoever comes down there hits something. They hold nobody up.
    /// </summary>
    public static void Scatter(SceneBuilder s, SceneObject parent, float from, float to, Heap[] heaps, PropKit? kit = null)
    {
        var piles = Math.Min((int)MathF.Round((to - from) / PilePitch), MostPiles);
        if (piles <= 0)
            return;
        var field = new PropField(s, parent, default, kit ?? PropKit.Yard);
        for (var pile = 0; pile < piles; pile++)
            for (var column = -1; column <= 1; column++)
                field.AddHeap(
                    heaps[(pile + column * column) % heaps.Length],
                    // Some drive far to the side.
                    new Vector3(
                        (pile % 2 * 2 - 1) * 2.2f + column * 4.6f,
                        0,
                        from + (pile + 0.5f) * (to - from) / piles + column * column * 2.6f
                    ),
                    column == 0 ? 4 : 3
                );
    }

    /// <summary>An upright pyramid across the way, of one colour: many small colours would hide where to fly.</summary>
    private void AddHeap(Heap heap, Vector3 at, int width)
    {
        at += new Vector3(Chance.Range(-Stray, Stray), 0, Chance.Range(-Stray, Stray));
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
                // What lies on top is thrown less far, and comes down with what held it.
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
        (box.Size, box.Center) = (heap.Size / heap.Scale, new Vector3(0, (0.5f - heap.Foot) * heap.Size.Y / heap.Scale, 0));
        if (heap.Sounds is { } sounds)
            prop.playSoundClips = sounds;
        var smashing = _effects.AddTo(prop, heap.Pieces);
        smashing.drag = _drag;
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
