namespace GameContent;

/// <summary>A high ramp on a mountain, then a slope, then a road that leads to the target.</summary>
internal abstract class MegaRampCourse(string name) : EditionCourse(name)
{
    private const float RoadWidth = 15;
    private const float RoadThickness = 0.7f;

    /// <summary>Width of the solid banks beside the road, in metres.</summary>
    private const float BankWidth = 2;

    /// <summary>How far paint lies above the road, in metres.</summary>
    private const float PaintHeight = 0.06f;

    /// <summary>Distance from the last booster on the road to the target, in metres.</summary>
    private const float LastBooster = 22;

    /// <summary>Distance from the end of the ramp to the beginning of the slope that follows, in metres.</summary>
    protected abstract float SlopeStart { get; }

    /// <summary>Distance from the end of the ramp to the end of the slope that follows, in metres.</summary>
    protected virtual float SlopeEnd => 300;

    /// <summary>Height difference between the beginning and the end of the slope that follows the ramp, in metres.</summary>
    protected const float SlopeHeight = 6;

    /// <summary>The ramp doesn't throw vehicles up, so that they land on the road soon.</summary>
    protected override float JumpRise => 0;

    protected override RampLine Line => new() { Length = 165, Drop = 58, Kicker = 46, KickerAngle = 6, Lip = 30, Width = 11 };

    /// <summary>The target always stands on the ground, because the road leads to it.</summary>
    protected override bool IsOnGround => true;

    protected override Gift[] Gifts => [];

    protected override int RampCoins => 9;

    protected override bool HasSkittles => true;

    // The skittles on the road: the first group's distance from the ramp, the distance between groups, and the last group's distance from
    // the target, in metres.
    protected abstract float SkittlesFrom { get; }

    protected abstract float SkittleSpacing { get; }

    private const float SkittlesEnd = 45;

    /// <summary>Distance between two rows of skittles in a group, in metres.</summary>
    private const float SkittleRowSpacing = 3.4f;

    /// <summary>
    /// How far the road's bends reach to each side, in metres. The first bends are smaller, so that vehicles which have just landed find
    /// the road.
    /// </summary>
    protected abstract float BendWidth { get; }

    /// <summary>Distance from the end of the ramp to the first bend of the road, in metres.</summary>
    protected abstract float BendsFrom { get; }

    /// <summary>Length of a bend, in metres. Every target stands between two bends.</summary>
    private float BendLength => 100;

    /// <summary>Vehicles still roll far, because their drag grows to this value only slowly.</summary>
    protected override float GroundDrag => 2;

    protected abstract Color Asphalt { get; }

    /// <summary>How much lighter every other piece of the road is. The resulting stripes help players to judge their speed.</summary>
    protected virtual float StripeContrast => 0.08f;

    /// <summary>Colour of the road after the slope.</summary>
    protected abstract Color LowerAsphalt { get; }

    protected abstract Func<Vector3, Color> Ground { get; }

    protected override Landscape Land =>
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Hills = Ground,
            From = new Vector2(-150, -262.5f),
            To = new Vector2(150, FarEnd),
        };

    /// <summary>X coordinate of the middle of the road, which bends to the left and right.</summary>
    protected float MiddleAt(float z) =>
        BendWidth * Maths.Clamp01((z - BendsFrom) / 120) * MathF.Sin((z - Targets[0]) / BendLength * MathF.PI);

    /// <summary>Height of the road.</summary>
    protected float RoadAt(float z)
    {
        if (z < SlopeStart)
            return 0;
        var share = Maths.Clamp01((z - SlopeStart) / (SlopeEnd - SlopeStart));
        // The slope begins and ends gently, so that fast vehicles don't take off from it.
        return SlopeHeight * (1 - Maths.Soften(share));
    }

    /// <summary>The parent for coins on the road. It hides coins close to the camera, which would fill the frame.</summary>
    protected static SceneObject CoinParent(SceneBuilder s, SceneObject goal)
    {
        var coins = s.Object("Coins", goal);
        coins.Add<ClearView>().near = 9;
        return coins;
    }

    /// <summary>Slope of the road, in degrees downward.</summary>
    protected float SlopeAt(float z) => MathF.Atan2(RoadAt(z - 4) - RoadAt(z + 4), 8) / Maths.ToRadians;

    /// <summary>Distance from the end of the mountain below the ramp to the end of the ramp, in metres.</summary>
    private const float MountainEnd = 9;

    /// <summary>How far the mountain is below the ramp, in metres.</summary>
    private const float GroundBelowRamp = 1.3f;

    /// <summary>Half the width of the mountain below the ramp, in metres.</summary>
    private const float MountainHalfWidth = 14;

    /// <summary>Height of the land. The ramp comes down the side of a mountain.</summary>
    protected float HeightAt(float x, float z)
    {
        var valley = Valley(x, z);
        if (z > -MountainEnd)
            return valley;
        var road = SlopeAbove(z) - GroundBelowRamp;
        var outward = Maths.Clamp01((Math.Abs(x) - MountainHalfWidth) / 60);
        return Maths.Lerp(road, valley, outward * outward) + 4 * Relief.Rough(x * 0.03f, z * 0.03f, 124) * Maths.Clamp01(outward * 4);
    }

    /// <summary>Height of the land beyond the mountain: an embankment under the road, and hills beside it.</summary>
    private float Valley(float x, float z)
    {
        var outward = Maths.Clamp01((Math.Abs(x - MiddleAt(z)) - RoadWidth / 2 - 3) / 26);
        return Maths.Lerp(RoadAt(z) - RoadThickness, LandBesideRoad(x, z), outward) + Rise(z);
    }

    /// <summary>Height of the land beside the road.</summary>
    protected virtual float LandBesideRoad(float x, float z) =>
        (3 + 6 * Relief.Rough(x * 0.013f, z * 0.013f, 121)) * Maths.Clamp01((Math.Abs(x) - 34) / 40);

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        var line = new List<Vector3>();
        for (var z = SlopeStart - 2; z <= FarEnd - 20; z += 4)
            line.Add(new Vector3(MiddleAt(z), RoadAt(z) + Rise(z), z));
        var road = s.Put("Road", s.Shared($"mesh road {Name}", () => Road(line)), Paints.Matte, scenery).WithoutShadow();
        road.Add<MeshCollider>().Mesh = s.Shared($"mesh road {Name} solid", () => SolidRoad([.. line]));
        road.Add<RoadBrake>();
        var path = s.Object("Path", scenery).Add<RacePath>();
        for (var i = 0; i < line.Count; i += 3)
            path.wayPoints.Add(line[i]);
        // RacePath.CreateSpline would leave out these waypoints, because they aren't objects of the scene.
        path.spline = new HermitSpline(path.wayPoints, precision: 1000);
        Skittles.PutOnRoad(s, scenery, [.. line], RoadWidth / 2, RampLookNow.Dress.Skittle, SkittlePlaces());
        AddHills(s, scenery, () => Land.Ring(Name + " ring", 150));
        Dressing.Clouds(s, scenery, new Vector3(0, 20, 250));
        DressLand(s, scenery);
    }

    private IEnumerable<Vector3> SkittlePlaces()
    {
        for (var z = SkittlesFrom; z < Targets[LevelVersion] - SkittlesEnd; z += SkittleSpacing)
            for (var i = 0; i < 5; i++)
            {
                var along = z + i % 2 * SkittleRowSpacing;
                yield return new Vector3(MiddleAt(along) + (i - 2) * 2.5f, RoadAt(along) + Rise(along), along);
            }
    }

    protected abstract void DressLand(SceneBuilder s, SceneObject scenery);

    /// <summary>
    /// The solid part of the road: its surface, and a bank on each side that slopes down to the land. Without the banks, a vehicle that is
    /// half off the road gets caught on the surface's edge. The underside isn't solid, because a heavy vehicle that is pressed through the
    /// surface could get stuck inside the road.
    /// </summary>
    private static Mesh SolidRoad(Vector3[] line)
    {
        const float edge = RoadWidth / 2;
        const float foot = edge + BankWidth;
        return new MeshBuilder()
            .Sweep(line, [new(foot, -RoadThickness), new(edge, 0), new(-edge, 0), new(-foot, -RoadThickness)], closed: false)
            .Build("road solid");
    }

    private Mesh Road(List<Vector3> line)
    {
        var mesh = new MeshBuilder(1201) { Variation = 0.02f };
        var points = line.ToArray();
        mesh.Ribbon(points, RoadWidth, RoadThickness, i =>
        {
            var color = points[i].Z >= SlopeEnd ? LowerAsphalt : Asphalt;
            return i / 2 % 2 == 0 ? color : Color.Lerp(color, Color.White, StripeContrast);
        });
        foreach (var (x, width) in (ReadOnlySpan<(float, float)>)[(0, 0.35f), (-RoadWidth / 2 + 0.6f, 0.8f), (RoadWidth / 2 - 0.6f, 0.8f)])
            for (var i = 0; i + 1 < points.Length; i++)
            {
                if (x == 0 && i % 3 == 0)
                    continue;
                var a = points[i] + new Vector3(x, 0.04f, 0);
                var b = points[i + 1] + new Vector3(x, 0.04f, 0);
                var side = new Vector3(width / 2, 0, 0);
                mesh.Paint(x == 0 ? Palette.White : i % 2 == 0 ? Look.Rail : Look.RailLight).Quad(a - side, b - side, b + side, a + side);
            }
        // Paint stripes on the steep wall at the beginning of the road, because players see this wall from the ramp.
        var foot = points[0] + new Vector3(0, 0, -PaintHeight);
        var top = points[1] + new Vector3(0, PaintHeight, -PaintHeight);
        const int stripes = 10;
        for (var i = 0; i < stripes; i++)
        {
            var left = new Vector3(RoadWidth * ((float)i / stripes - 0.5f), 0, 0);
            var right = new Vector3(RoadWidth * ((i + 1f) / stripes - 0.5f), 0, 0);
            mesh.Paint(i % 2 == 0 ? Look.Rail : Look.RailLight).Quad(foot + left, top + left, top + right, foot + right);
        }
        return mesh.Build("road " + Name);
    }

    /// <summary>Puts things on the road. Positions are relative to the target.</summary>
    protected abstract void LayProps(SceneBuilder s, SceneObject goal);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        LayProps(s, goal);
        RoadBooster.PutLast(
            s,
            goal,
            new Vector3(MiddleAt(Targets[LevelVersion] - LastBooster), RoadAt(Targets[LevelVersion] - LastBooster) + 0.06f, -LastBooster)
        );
        Stands.Frame(s, goal, RoadWidth / 2 + 6, -40, 3);
        // Winners roll on along the road. The camera films them from the right, so spectators stand on the left.
        foreach (var z in (ReadOnlySpan<float>)[35, 60])
            Stands.Put(s, goal, new Vector3(MiddleAt(Targets[LevelVersion] + z) - RoadWidth / 2 - 7, 0, z), -90, (int)z, solid: false);
    }
}
