namespace GameContent;

/// <summary>
/// The target: a disc with coloured rings that breaks into square tiles when it is hit. Balloons hold it above the ground, so that only a
/// jump reaches it.
/// </summary>
internal static class Bullseye
{
    private const int TilesAcross = 11;
    public const float Tile = 1.35f;
    public const float Size = TilesAcross * Tile;
    private const float Depth = 0.4f;

    /// <summary>
    /// Depth of the trigger zones in metres, most of it behind the disc. A fast vehicle moves more than two metres per physics
    /// step and could skip a thinner zone.
    /// </summary>
    private const float ZoneDepth = 3;

    private const float TileMass = 6;

    /// <summary>
    /// Scale of the two balloons that carry the disc. Together they are narrower than the disc, so that they fit between the gauges and the
    /// buttons on the screen.
    /// </summary>
    private const float BalloonScale = 0.52f;

    /// <summary>Sideways distance from the middle of the disc to each balloon, in metres.</summary>
    private const float BalloonOffset = 3.6f;

    /// <summary>Height of the balloons' middles above the upper edge of the disc, in metres.</summary>
    private const float BalloonHeight = 7;

    /// <summary>Height of the balloons' upper ends above the upper edge of the disc, in metres.</summary>
    private const float BalloonTop = 10.8f;

    /// <summary>Half the width of both balloons together, in metres.</summary>
    private const float BalloonsHalfWidth = 6.4f;

    /// <summary>Height of the disc's lower edge, in metres. A vehicle on the ground is too low to touch it.</summary>
    public const float Foot = 4.5f;

    public const float Middle = Foot + Size / 2;

    /// <summary>Half the width of a target that stands on a road, at the height of a vehicle, in metres.</summary>
    private const float FootHalfWidth = 4.5f;

    /// <summary>The lower half of a target that is as wide at its foot as in its middle.</summary>
    public static readonly Bounds WideFoot = Bounds.Between(new(-Size / 2, -Size / 2, -0.5f), new(Size / 2, 0, ZoneDepth - 0.5f));

    /// <summary>
    /// How far a vehicle must overlap the disc's lower edge to hit it, in metres for a target of size 1. A vehicle that only brushes this
    /// edge seems to pass below the disc.
    /// </summary>
    private static float Overlap => Levels.IsProduct ? 0.8f : 0;

    /// <summary>
    /// How far a vehicle must overlap all other edges of the disc to hit it, in metres for a target of size 1. Players see a hit there as
    /// soon as a small part of the vehicle flies through the disc.
    /// </summary>
    private static float SideOverlap => Levels.IsProduct ? 0.3f : 0;

    private const float HalfVehicleHeight = 0.8f;

    /// <summary>
    /// A vehicle hits the disc if it is at least this high, in metres. The wall below the disc stops lower vehicles, so that nothing slips
    /// through between the wall and the disc.
    /// </summary>
    public static float Reach => Foot - HalfVehicleHeight + Overlap;

    /// <summary>Radius of the cross in the middle of the disc, in tiles.</summary>
    private const float CrossRadius = 1.1f;

    /// <summary>Outer radius of the innermost coloured ring of the disc, in tiles.</summary>
    private const float HeartRadius = 1.6f;

    /// <summary>Outer radius of the second coloured ring of the disc, in tiles.</summary>
    private const float CoreRadius = 2.5f;

    /// <summary>Outer radius of the third coloured ring of the disc, in tiles.</summary>
    private const float RingRadius = 3.7f;

    /// <summary>Outer radius of the fourth coloured ring of the disc, in tiles.</summary>
    private const float FieldRadius = 4.6f;

    /// <summary>
    /// The fourth ring is the lowest part of the disc's front. The rim stands out this far from the fourth ring, in metres.
    /// </summary>
    private const float RimHeight = 0.3f;

    /// <summary>How far the third ring stands out from the fourth ring, in metres. The disc rises in steps toward its middle.</summary>
    private const float RingHeight = 0.12f;

    /// <summary>How far the second ring from the middle stands out from the fourth ring, in metres.</summary>
    private const float CoreHeight = 0.24f;

    /// <summary>How far the innermost ring stands out from the fourth ring, in metres.</summary>
    private const float HeartHeight = 0.38f;

    /// <summary>How far the cross stands out from the fourth ring, in metres.</summary>
    private const float CrossHeight = 0.52f;

    /// <summary>
    /// Distance from the middle plane of the tiles to a point just in front of the cross, in metres. The cross stands out farther than all
    /// rings.
    /// </summary>
    public const float Front = Depth / 2 + CrossHeight + 0.06f;

    /// <summary>Colour of the lamps. Each tile of the rim has one.</summary>
    private static readonly Color LampColor = Color.Hex("FFF6CE");

    /// <summary>Radius of the disc's yellow middle, in metres.</summary>
    public const float HeartReach = HeartRadius * Tile;

    /// <summary>
    /// A vehicle that misses the disc diagonally counts as too far to the side if its sideways distance to the disc's middle is larger than
    /// this fraction of the vertical distance. The value is below 1 because players can steer sideways, but not upward.
    /// </summary>
    private const float SidewaysFrom = 0.8f;

    public static Vector3 MiddleOf(SceneTarget target) => target.Transform.ToWorld(new Vector3(0, Middle, 0));

    /// <summary>
    /// How far a vehicle at this place is outside the edge of the disc, in metres to the right (X) or upward (Y). The other value is 0.
    /// </summary>
    /// <param name="onRoad">Whether the vehicle drives to the target on a road. It is never too low then.</param>
    public static Vector2 MissOf(Transform target, Vector3 place, bool onRoad = false)
    {
        const float half = Size / 2;
        var at = target.ToLocal(place);
        var sideways = at.X;
        var above = at.Y - Middle;
        if (onRoad && above < 0)
            return new Vector2(MathF.CopySign(Math.Max((Math.Abs(sideways) - FootHalfWidth) * target.Scale.Y, 1), sideways), 0);
        var metres = Math.Max((new Vector2(sideways, above).Length() - half) * target.Scale.Y, 1);
        return Math.Abs(sideways) > SidewaysFrom * Math.Abs(above)
            ? new Vector2(MathF.CopySign(metres, sideways), 0)
            : new Vector2(0, MathF.CopySign(metres, above));
    }

    /// <summary>
    /// Predicts where a vehicle in free fall meets the disc, in metres from the disc's middle. Null once it has passed the disc.
    /// </summary>
    public static Vector2? HitBy(Body vehicle, SceneTarget target)
    {
        var toTarget = MiddleOf(target) - vehicle.Position;
        var time = toTarget.Z / Math.Max(vehicle.Velocity.Z, 1);
        var miss = vehicle.Velocity * time + PhysicsWorld.Gravity * (time * time / 2) - toTarget;
        return time > 0 ? new Vector2(miss.X, miss.Y) : null;
    }

    /// <param name="thing">A building or another thing that replaces the disc and its balloons. Null builds the disc.</param>
    public static SceneObject Build(SceneBuilder s, CourseLook? look = null, Landmark? thing = null)
    {
        var target = s.Object("Target");
        AddZones(target);
        var scene = target.Add<SceneTarget>();
        // The tiles are what players see, so the scene target must not hide them before the hit.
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
        if (thing is not null)
            return target;
        burst.AddTileSound();
        var rising = AddBalloons(s, target, look);
        scene.OnHitEvent.Bind(rising, static r => r.Enabled = true);
        var afar = target.Add<SeenFromAfar>();
        var disc = AddDisc(s, target, look ?? CourseLook.Bright);
        afar.disc = disc.Get<Renderer>()!;
        afar.parts = [disc.Transform, rising.Transform];
        afar.tiles = pieces.Get<ClearView>()!;
        afar.tiles.isReplaced = true;
        if (Levels.IsProduct)
        {
            target.Add<HitForecast>();
            target.Add<DarkDisc>();
            AddClearDisc(s, target, disc.Transform, look ?? CourseLook.Bright);
            HitShadow.Put(s, target);
        }
        return target;
    }

    /// <summary>
    /// Adds trigger zones that cover the disc's tiles, except for a border as wide as <see cref="Overlap"/> at the lower edge and
    /// <see cref="SideOverlap"/> at all others. A vehicle that visibly passes below or beside the disc doesn't hit it.
    /// </summary>
    private static void AddZones(SceneObject target)
    {
        for (var (high, last) = (TilesAcross / 2, 0); last < TilesAcross / 2; high--)
        {
            last = (int)MathF.Sqrt(TilesAcross * TilesAcross / 4f - high * high);
            var top = (high + 0.5f) * Tile - SideOverlap;
            var bottom = Math.Max(-top, Overlap - Size / 2);
            target.AddZone(
                new Vector3(0, Middle + (top + bottom) / 2, (ZoneDepth - 1) / 2),
                new Vector3((2 * last + 1) * Tile - 2 * SideOverlap, top - bottom, ZoneDepth)
            );
        }
    }

    /// <summary>Builds the disc from tiles, above the parent's origin.</summary>
    public static SceneObject AddTiles(SceneBuilder s, SceneObject parent, CourseLook? look = null)
    {
        var pieces = s.Object("Tiles", parent);
        for (var i = 0; i < TilesAcross * TilesAcross; i++)
        {
            var place = new Vector2(i % TilesAcross, i / TilesAcross) - new Vector2((TilesAcross - 1) / 2f);
            AddTile(s, pieces, place, look ?? CourseLook.Bright);
        }
        // The farther a target is from the start, the larger its tiles are. Large tiles have to be hidden at a greater distance from the
        // camera.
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
                HeightAt(place),
                place.Length() > FieldRadius
            );
    }

    /// <param name="place">Distance from the disc's middle, in tiles.</param>
    private static Color? ColorAt(Vector2 place, CourseLook look) => place.Length() switch
    {
        > TilesAcross / 2f => null,
        // Most vehicles are red and hit the middle, so the middle must contrast with them.
        < CrossRadius => look.Heart,
        < HeartRadius => Color.Lerp(look.Heart, Color.White, 0.5f),
        < CoreRadius => look.RailLight,
        < RingRadius => look.Rail,
        < FieldRadius => look.RailLight,
        _ => look.Rail,
    };

    private static float HeightAt(Vector2 place) => place.Length() switch
    {
        < CrossRadius => CrossHeight,
        < HeartRadius => HeartHeight,
        < CoreRadius => CoreHeight,
        < RingRadius => RingHeight,
        < FieldRadius => 0,
        _ => RimHeight,
    };

    /// <summary>Adds one tile. It stays in place until the target bursts.</summary>
    /// <param name="high">How far the tile stands out toward the vehicle, in metres. Only its look changes: the collider stays
    /// flat.</param>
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
                mesh.Paint(LampColor.WithAlpha(paint == Paints.Shining ? 0 : 1))
                    .Blob(new Vector3(0, 0, -high - Depth / 2), new Vector3(0.24f, 0.24f, 0.16f), 0, 0);
        }));
        var tile = s.Put("Tile", mesh, paint, parent, at);
        tile.Add<MeshCollider>().Mesh = s.Shared(
            "solid tile",
            static () => new MeshBuilder().Box(Vector3.Zero, new Vector3(Tile * 0.98f, Tile * 0.98f, Depth), 0.05f).Build("solid tile")
        );
        tile.Add<Body>().Mass = TileMass;
    }

    /// <summary>
    /// Makes a colour glow at night, so that the target is visible from the ramp. A low alpha means a strong glow: dark colours such as red
    /// glow more than yellow and white.
    /// </summary>
    private static Color Lit(Color color) => color.WithAlpha(0.35f + 0.45f * Math.Min(color.R, color.G));

    /// <summary>Adds the single mesh that replaces the tiles when the disc is far away. Haze doesn't fade its colours.</summary>
    private static SceneObject AddDisc(SceneBuilder s, SceneObject target, CourseLook look)
    {
        var isLit = Daylight.IsNight && !look.Shines;
        var mesh = s.Shared($"disc {look.Rail} {look.RailLight} {look.Heart} {isLit}", () => new MeshBuilder().Build("disc", mesh =>
        {
            for (var i = 0; i < TilesAcross * TilesAcross; i++)
            {
                var place = new Vector2(i % TilesAcross, i / TilesAcross) - new Vector2((TilesAcross - 1) / 2f);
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
                        for (var i = 0; i < TilesAcross * TilesAcross; i++)
                        {
                            var place = new Vector2(i % TilesAcross, i / TilesAcross) - new Vector2((TilesAcross - 1) / 2f);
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

    /// <summary>Adds the balloons and ropes that hold the target. They fly away when the returned component is enabled.</summary>
    public static Rising AddBalloons(SceneBuilder s, SceneObject target, CourseLook? look = null)
    {
        var all = s.Object("Balloons", target);
        var balloons = s.Object("Held", all);
        if (Levels.IsProduct)
        {
            var low = balloons.Add<LowBalloons>();
            low.from = Foot + Size;
            low.to = Foot + Size + BalloonTop;
            low.halfWidth = BalloonsHalfWidth;
        }
        for (var kind = 0; kind < 2; kind++)
        {
            var x = (kind * 2 - 1) * BalloonOffset;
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
        foreach (var x in new[] { -BalloonOffset, BalloonOffset })
            foreach (var end in new[] { 0.35f, 0.9f })
                mesh.Rod(
                    new Vector3(x, Foot + Size + 1.2f, 0),
                    new Vector3(x * end, Foot + Size * (end < 0.5f ? 0.98f : 0.82f), 0),
                    0.07f, 5);
        return mesh.Build("target ropes");
    }
}
