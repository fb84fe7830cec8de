namespace GameContent;

/// <summary>
/// A pile of things that stops vehicles below a target. The things fly up where a vehicle breaks through, and fall down around it.
/// </summary>
internal sealed record Stack(Heap Thing) : Backstop
{
    /// <summary>The pile is divided into parts of about this width, in metres. Wide parts keep the number of draw calls low.</summary>
    private const float PartWidth = 3.8f;

    private const int MaxLooseThings = 32;

    /// <summary>
    /// The camera follows a vehicle that has broken through the pile. Things of the pile within this distance of the camera, in metres, are
    /// hidden, because they would cover the target.
    /// </summary>
    private const float RoomAroundCamera = 10;

    /// <summary>Height of a vehicle's middle above the bottom of its wheels, in metres.</summary>
    private const float VehicleMiddleHeight = 0.7f;

    /// <summary>Number of layers in the pile. With 0, the pile reaches up to the target.</summary>
    public int Rows { get; init; }

    /// <summary>Colours of the splinters that fly out when a vehicle hits the pile.</summary>
    public Color[] Pieces { get; init; } = PropKit.Wood;

    public Func<Material> Paint { get; init; } = static () => Paints.Matte;

    /// <summary>Number of dust clouds that rise when a vehicle hits the pile.</summary>
    public int Dust { get; init; } = 16;

    /// <summary>An extra effect for the hit, such as a splash or fireworks.</summary>
    public Func<SceneObject, ParticleSystem>? Burst { get; init; }

    /// <summary>
    /// Builds something between the pile and the target, such as a basin of water. The number is the Z coordinate where it begins.
    /// </summary>
    public Action<SceneBuilder, SceneObject, float>? Behind { get; init; }

    public override Stack? Last => Behind == null ? this with { Rows = 0 } : null;

    public override Face Build(SceneBuilder s, SceneObject place, CourseLook look, float front, float height)
    {
        var size = Thing.Size;
        var across = Math.Max((int)(PartWidth / size.X), 1);
        // Round up, so that the visible pile is never lower than the zone that stops vehicles.
        var rows = Rows > 0 ? Rows : (int)MathF.Ceiling(height / size.Y);
        var count = (int)MathF.Ceiling(Width / (across * size.X));
        var face = place.Add<StackFace>();
        face.places =
        [
            .. Enumerable
                .Range(0, across * rows)
                .Select(i => new Vector3((i % across - (across - 1) / 2f) * size.X, i / across * size.Y, 0)),
        ];
        face.width = across * size.X;
        if (Rows > 0)
            face.top = rows * size.Y + VehicleMiddleHeight;
        face.parts = new Transform[count];
        for (var i = 0; i < count; i++)
        {
            var kind = i % 3;
            var mesh = s.Shared($"mesh stack {Thing.Look(0).Name} {across} {rows} {kind}", () => Part(face.places, kind));
            face.parts[i] = s.Put(
                "Part",
                mesh,
                Paint(),
                place,
                new Vector3((i - (count - 1) / 2f) * face.width, 0, front + size.Z / 2)
            ).Transform;
        }
        var view = place.Add<ClearView>();
        view.near = RoomAroundCamera;
        view.room = face.width / 2;
        view.middle = LineOfSight;
        AddLoose(s, place, face);
        Behind?.Invoke(s, place, front + size.Z);
        return face;
    }

    /// <summary>Adds the things that fly off. They stay hidden until the hit.</summary>
    private void AddLoose(SceneBuilder s, SceneObject place, StackFace face)
    {
        var loose = s.Object("Loose", place);
        loose.Add<ClearView>().bySize = true;
        face.loose = new Body[MaxLooseThings];
        for (var i = 0; i < MaxLooseThings; i++)
        {
            var thing = s.Put(Thing.Look(i).Name, Thing.Look(i), Paint(), loose, size: Thing.Scale);
            thing.Tag = HitTags.HitPointAdded;
            var box = thing.AddZone(new Vector3(0, (0.5f - Thing.Foot) * Thing.Size.Y / Thing.Scale, 0), Thing.Size / Thing.Scale);
            box.Size *= 0.94f;
            face.loose[i] = thing.Add<Body>();
            face.loose[i].Mass = Thing.Mass;
            face.loose[i].Interpolation = Interpolation.Interpolate;
        }
        loose.SetActive(false);
        face.group = loose;
        face.foot = Thing.Foot * Thing.Size.Y;
        face.pieces = EffectLooks.AroundVehicle(DebrisLooks.Splinters(s.Object("Pieces", place), Pieces));
        face.dust = EffectLooks.BesideVehicle(EffectLooks.Dust(s.Object("Dust", place), Dust));
        face.burst = Burst?.Invoke(s.Object("Burst", place));
    }

    private Mesh Part(Vector3[] places, int kind) => new MeshBuilder((ulong)(701 + kind)) { Variation = 0.02f }.Build("stack", mesh =>
    {
        for (var i = 0; i < places.Length; i++)
        {
            var turn = MathF.Sin(i * 2.3f + kind * 1.7f);
            mesh.Push()
                .Move(places[i] + new Vector3(0, Thing.Foot * Thing.Size.Y, turn * 0.1f))
                .Turn(0, turn * 5, 0)
                .Scale(Thing.Scale)
                .Add(Thing.Look(i + kind))
                .Pop();
        }
    });
}
