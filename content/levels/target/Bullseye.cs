namespace GameContent;

/// <summary>
/// The target: a disc with rings that bursts into its tiles. Balloons hold it above the ground, so that only a jump
/// reaches it.
/// </summary>
internal static class Bullseye
{
    private const int Across = 11;
    public const float Tile = 1.35f;
    public const float Size = Across * Tile;
    private const float Depth = 0.4f;

    /// <summary>Metres, most of them behind the disc: a fast rider covers more than two in a physics step.</summary>
    private const float ZoneDepth = 3;

    private const float TileMass = 6;

    // Both balloons together are narrower than the disc: there is room for them between the gauges and the buttons.
    private const float BalloonScale = 0.52f;
    private const float BalloonAside = 3.6f;
    private const float BalloonHeight = 7;
    private const float BalloonTop = 10.8f;
    private const float BalloonsHalf = 6.4f;

    /// <summary>More than a vehicle on the ground is high.</summary>
    public const float Foot = 4.5f;

    public const float Middle = Foot + Size / 2;

    private const float HalfVehicle = 0.8f;

    /// <summary>
    /// Whose middle is higher than that touches it. What is lower is held by the wall: nobody slips through between them.
    /// </summary>
    public const float Reach = Foot - HalfVehicle;

    // Tiles from the middle to the next colour.
    private const float Cross = 1.1f;
    private const float Heart = 1.6f;
    private const float Core = 2.5f;
    private const float Ring = 3.7f;
    private const float Field = 4.6f;

    // Metres by which a part of the face stands out from its lowest one: it is a stepped dish with a rim.
    private const float RimHigh = 0.3f;
    private const float RingHigh = 0.12f;
    private const float CoreHigh = 0.24f;
    private const float HeartHigh = 0.38f;
    private const float CrossHigh = 0.52f;

    /// <summary>From the middle of its tiles to just before the highest one.</summary>
    public const float Front = Depth / 2 + CrossHigh + 0.06f;

    /// <summary>One on each tile of the rim.</summary>
    private static readonly Color Lamp = Color.Hex("FFF6CE");

    /// <summary>Metres from the middle at which a vehicle touches the heart.</summary>
    public const float HeartReach = Heart * Tile;

    public static Vector3 MiddleOf(SceneTarget target) => target.Transform.ToWorld(new Vector3(0, Middle, 0));

    /// <summary>Metres to the right or up from the disc's edge, whichever is more, of who passes it at a place.</summary>
    public static Vector2 MissOf(Transform target, Vector3 place)
    {
        const float half = Size / 2;
        var at = target.ToLocal(place);
        var aside = at.X;
        var above = at.Y - Middle;
        var isAside = Math.Abs(aside) > Math.Abs(above);
        var (far, near) = isAside ? (aside, above) : (above, aside);
        var metres = MathF.CopySign(Math.Max(Math.Abs(far) - MathF.Sqrt(Math.Max(half * half - near * near, 0)), 1) * target.Scale.Y, far);
        return isAside ? new Vector2(metres, 0) : new Vector2(0, metres);
    }

    /// <summary>
    /// Metres from the middle at which a vehicle comes to the disc, by the way that it falls now; nothing once it is past it.
    /// </summary>
    public static Vector2? HitBy(Body vehicle, SceneTarget target)
    {
        var way = MiddleOf(target) - vehicle.Position;
        var time = way.Z / Math.Max(vehicle.Velocity.Z, 1);
        var off = vehicle.Velocity * time + PhysicsWorld.Gravity * (time * time / 2) - way;
        return time > 0 ? new Vector2(off.X, off.Y) : null;
    }

    /// <param name="thing">Hit in place of the disc.</param>
    public static SceneObject Build(SceneBuilder s, CourseLook? look = null, Landmark? thing = null)
    {
        var target = s.Object("Target");
        AddZones(target);
        var scene = target.Add<SceneTarget>();
        // The tiles are the disc: they stand still until the hit.
        scene.dontDisableShatterParent = true;
        scene.dontDisableSceneObject = true;
        var pieces = thing?.Build(s, target, scene) ?? AddTiles(s, target, look);
        scene.shatterParent = pieces.Transform;
        var burst = target.Add<Burst>();
        burst.pieces = pieces.Transform;
        burst.height = Middle;
        if (Levels.IsProduct)
            burst.BreakAtVehicle(s, look ?? CourseLook.Bright);
        scene.OnHitEvent.Bind(burst, static b => b.Throw());
        var landing = target.Add<ProudLanding>();
        landing.Enabled = false;
        scene.OnHitEvent.Bind(landing, static l => l.Enabled = true);
        if (thing is not null)
            return target;
        var rising = AddBalloons(s, target, look);
        scene.OnHitEvent.Bind(rising, static r => r.Enabled = true);
        var afar = target.Add<SeenFromAfar>();
        var disc = AddDisc(s, target, look ?? CourseLook.Bright);
        (afar.disc, afar.parts, afar.tiles) = (disc.Get<Renderer>()!, [disc.Transform, rising.Transform], pieces.Get<ClearView>()!);
        afar.tiles.isReplaced = true;
        if (Levels.IsProduct)
        {
            AddClearDisc(s, target, disc.Transform, look ?? CourseLook.Bright);
            HitShadow.Put(s, target);
        }
        return target;
    }

    /// <summary>Just where its tiles are: who is seen to pass below or beside it has not hit it.</summary>
    private static void AddZones(SceneObject target)
    {
        for (var (high, last) = (Across / 2, 0); last < Across / 2; high--)
        {
            last = (int)MathF.Sqrt(Across * Across / 4f - high * high);
            target.AddZone(
                new Vector3(0, Middle, (ZoneDepth - 1) / 2),
                new Vector3((2 * last + 1) * Tile, (2 * high + 1) * Tile, ZoneDepth)
            );
        }
    }

    /// <summary>The disc, above the parent's origin.</summary>
    public static SceneObject AddTiles(SceneBuilder s, SceneObject parent, CourseLook? look = null)
    {
        var pieces = s.Object("Tiles", parent);
        for (var i = 0; i < Across * Across; i++)
            AddTile(s, pieces, new Vector2(i % Across, i / Across) - new Vector2((Across - 1) / 2f), look ?? CourseLook.Bright);
        // Those of a far target are larger than a vehicle.
        var view = pieces.Add<ClearView>();
        view.bySize = view.makesHole = true;
        return pieces;
    }

    private static void AddTile(SceneBuilder s, SceneObject parent, Vector2 place, CourseLook look)
    {
        if (ColorAt(place, look) is { } color)
            AddTile(
                s,
                parent,
                new Vector3(place * Tile, 0) + new Vector3(0, Middle, 0),
                color,
                look,
                HighAt(place),
                place.Length() > Field
            );
    }

    /// <param name="place">In tiles from the middle.</param>
    private static Color? ColorAt(Vector2 place, CourseLook look) => place.Length() switch
    {
        > Across / 2f => null,
        // Vehicles are mostly red, and come to the middle: they must stand out from it.
        < Cross => look.Heart,
        < Heart => Color.Lerp(look.Heart, Color.White, 0.5f),
        < Core => look.RailLight,
        < Ring => look.Rail,
        < Field => look.RailLight,
        _ => look.Rail,
    };

    private static float HighAt(Vector2 place) => place.Length() switch
    {
        < Cross => CrossHigh,
        < Heart => HeartHigh,
        < Core => CoreHigh,
        < Ring => RingHigh,
        < Field => 0,
        _ => RimHigh,
    };

    /// <summary>It stands still until the target lets it go.</summary>
    /// <param name="high">Metres by which it is seen to stand out toward the vehicle: what is hit is flat.</param>
    public static void AddTile(
        SceneBuilder s,
        SceneObject parent,
        Vector3 at,
        Color color,
        CourseLook look,
        float high = 0,
        bool hasLamp = false
    )
    {
        var paint = look.Paint;
        if (Daylight.IsNight && !look.Shines)
        {
            color = Lit(color);
            paint = Paints.Shining;
        }
        var mesh = s.Shared($"tile {color} {high} {hasLamp}", () => new MeshBuilder().Build("tile", mesh =>
        {
            mesh.Paint(color).Box(new Vector3(0, 0, -high / 2), new Vector3(Tile * 0.98f, Tile * 0.98f, Depth + high), 0.09f);
            if (hasLamp)
                mesh.Paint(Lamp.WithAlpha(paint == Paints.Shining ? 0 : 1))
                    .Blob(new Vector3(0, 0, -high - Depth / 2), new Vector3(0.24f, 0.24f, 0.16f), 0, 0);
        }));
        var tile = s.Put("Tile", mesh, paint, parent, at);
        tile.Add<MeshCollider>().Mesh = s.Shared(
            "solid tile",
            static () => new MeshBuilder().Box(Vector3.Zero, new Vector3(Tile * 0.98f, Tile * 0.98f, Depth), 0.05f).Build("solid tile")
        );
        tile.Add<Body>().Mass = TileMass;
    }

    /// <summary>By night it shines, so that it is seen from the ramp on. Red would turn pink by as much as yellow and white need.</summary>
    private static Color Lit(Color color) => color.WithAlpha(0.35f + 0.45f * Math.Min(color.R, color.G));

    /// <summary>The whole disc in one piece, as it is seen from afar: no haze takes its colours.</summary>
    private static SceneObject AddDisc(SceneBuilder s, SceneObject target, CourseLook look)
    {
        var isLit = Daylight.IsNight && !look.Shines;
        var mesh = s.Shared($"disc {look.Rail} {look.RailLight} {look.Heart} {isLit}", () => new MeshBuilder().Build("disc", mesh =>
        {
            for (var i = 0; i < Across * Across; i++)
            {
                var place = new Vector2(i % Across, i / Across) - new Vector2((Across - 1) / 2f);
                if (ColorAt(place, look) is { } color)
                    mesh.Paint(isLit ? Lit(color) : color)
                        .Box(new Vector3(place * Tile, 0) + new Vector3(0, Middle, 0), new Vector3(Tile, Tile, 2 * Depth));
            }
        }));
        return s.Put("Disc", mesh, Paints.Banner, target).WithoutShadow();
    }

    private static void AddClearDisc(SceneBuilder s, SceneObject target, Transform disc, CourseLook look)
    {
        var mesh = s.Shared(
            $"clear disc {look.Rail} {look.RailLight} {look.Heart}",
            () =>
                new MeshBuilder { Variation = 0 }.Build(
                    "clear disc",
                    mesh =>
                    {
                        for (var i = 0; i < Across * Across; i++)
                        {
                            var place = new Vector2(i % Across, i / Across) - new Vector2((Across - 1) / 2f);
                            if (ColorAt(place, look) is not { } color)
                                continue;
                            var low = (place - new Vector2(0.5f)) * Tile;
                            var high = (place + new Vector2(0.5f)) * Tile;
                            mesh.Paint(color).Quad(At(low.X, low.Y), At(low.X, high.Y), At(high.X, high.Y), At(high.X, low.Y));
                        }
                    }
                )
        );
        var clear = target.Add<ClearDisc>();
        clear.disc = disc;
        clear.glass = s.Put("ClearDisc", mesh, Paints.ClearBanner).WithoutShadow().Get<MeshRenderer>()!;

        static Vector3 At(float x, float y) => new(x, y + Middle, -Depth);
    }

    /// <summary>They fly away when they are let go.</summary>
    public static Rising AddBalloons(SceneBuilder s, SceneObject target, CourseLook? look = null)
    {
        var all = s.Object("Balloons", target);
        var balloons = s.Object("Held", all);
        if (Levels.IsProduct)
        {
            var low = balloons.Add<LowBalloons>();
            low.from = Foot + Size;
            low.to = Foot + Size + BalloonTop;
            low.half = BalloonsHalf;
        }
        for (var kind = 0; kind < 2; kind++)
        {
            var x = (kind * 2 - 1) * BalloonAside;
            var balloon = s.Put(
                "Balloon",
                (look ?? CourseLook.Bright).Float(kind),
                look is { Shines: true } ? look.Paint
                    : Daylight.IsNight ? Paints.Cloth
                    : Paints.Banner,
                balloons,
                new Vector3(x, Foot + Size + BalloonHeight, 0)
            );
            balloon.Transform.LocalScale = new Vector3(BalloonScale);
        }
        s.Put("Ropes", s.Shared("target ropes", Ropes), Paints.Matte, balloons);
        var rising = all.Add<Rising>();
        rising.Enabled = false;
        return rising;
    }

    private static Mesh Ropes()
    {
        var mesh = new MeshBuilder().Paint(Palette.Wood);
        foreach (var x in new[] { -BalloonAside, BalloonAside })
            foreach (var end in new[] { 0.35f, 0.9f })
                mesh.Rod(
                    new Vector3(x, Foot + Size + 1.2f, 0),
                    new Vector3(x * end, Foot + Size * (end < 0.5f ? 0.98f : 0.82f), 0),
                    0.07f, 5);
        return mesh.Build("target ropes");
    }
}
