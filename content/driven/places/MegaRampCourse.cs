namespace GameContent;

/// <summary>From a mountain down a long slope and on along a road: the target stands where that ends for the best.</summary>
internal abstract class MegaRampCourse(string name) : OwnPlace(name)
{
    private const float RoadWidth = 15;
    private const float Dam = 0.7f;

    /// <summary>Of paint.</summary>
    private const float Above = 0.06f;

    /// <summary>Metres before the target.</summary>
    private const float LastThrow = 22;

    public override float[] Targets => [330, 400, 460, 500, 540, 570];

    /// <summary>Where the slope begins, behind the ramp.</summary>
    protected virtual float Begin => 46;

    /// <summary>Where the slope ends.</summary>
    protected virtual float Foot => 300;

    /// <summary>The height of the slope.</summary>
    protected virtual float Top => 29;

    protected override RampLine Line => new() { Length = 165, Drop = 58, Kicker = 46, KickerAngle = 6, Lip = 30, Width = 11 };

    /// <summary>The road leads to it.</summary>
    protected override bool IsOnGround => true;

    protected override Gift[] Gifts => [];

    protected override int RampCoins => 9;

    protected override bool HasSkittles => true;

    // Those on the road, in metres: from where the first vehicles come down, from group to group, and before the target.
    protected abstract float SkittlesFrom { get; }

    protected abstract float SkittlePitch { get; }

    private const float SkittlesEnd = 45;

    /// <summary>Metres from row to row of a group.</summary>
    private const float SkittleRow = 3.4f;

    /// <summary>How far the road swings to each side, more and more: those who have just landed are to find it.</summary>
    protected virtual float Bends => 0;

    /// <summary>Metres from the ramp.</summary>
    protected virtual float BendsFrom => Foot - 60;

    /// <summary>From bend to bend. Every target stands between two.</summary>
    private float BendLength => 100;

    /// <summary>
    /// What lies on the level part of the road takes so many metres a second each second: who comes down later rolls farther.
    /// </summary>
    protected abstract float Gravel { get; }

    /// <inheritdoc cref="RoadHold.slow"/>
    protected virtual float SlowBelow => 0;

    protected abstract Color Asphalt { get; }

    /// <summary>How much lighter every other piece of the road is: by them one sees how fast it passes.</summary>
    protected virtual float Bands => 0.08f;

    protected abstract Color Covered { get; }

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

    protected float MiddleAt(float z) => Bends * Maths.Clamp01((z - BendsFrom) / 120) * MathF.Sin((z - Targets[0]) / BendLength * MathF.PI);

    protected float RoadAt(float z)
    {
        if (z < Begin)
            return 0;
        var way = Maths.Clamp01((z - Begin) / (Foot - Begin));
        // As steep as a flight that ends there.
        return Top * (1 - Maths.Soften(way));
    }

    /// <summary>For coins on the road: those that are left behind don't fill the picture.</summary>
    protected static SceneObject CoinsOf(SceneBuilder s, SceneObject goal)
    {
        var coins = s.Object("Coins", goal);
        coins.Add<ClearView>().near = 9;
        return coins;
    }

    /// <summary>Degrees downward.</summary>
    protected float SlopeAt(float z) => MathF.Atan2(RoadAt(z - 4) - RoadAt(z + 4), 8) / Maths.ToRadians;

    // Metres: where the mountain ends before the ramp does, how far it is below that, and how far it goes beside the middle.
    private const float Cliff = 9;
    private const float Below = 1.3f;
    private const float Shoulder = 14;

    /// <summary>The ramp is a road, too: it comes down the side of a mountain.</summary>
    protected float HeightAt(float x, float z)
    {
        var valley = Valley(x, z);
        if (z > -Cliff)
            return valley;
        var road = SlopeAbove(z) - Below;
        var aside = Maths.Clamp01((Math.Abs(x) - Shoulder) / 60);
        return Maths.Lerp(road, valley, aside * aside) + 4 * Relief.Rough(x * 0.03f, z * 0.03f, 124) * Maths.Clamp01(aside * 4);
    }

    /// <summary>A dam under the road, and hills where there is none.</summary>
    private float Valley(float x, float z)
    {
        var aside = Maths.Clamp01((Math.Abs(x - MiddleAt(z)) - RoadWidth / 2 - 3) / 26);
        return Maths.Lerp(RoadAt(z) - Dam, BesideRoad(x, z), aside) + Rise(z);
    }

    /// <summary>Height of the land there.</summary>
    protected virtual float BesideRoad(float x, float z) =>
        (3 + 6 * Relief.Rough(x * 0.013f, z * 0.013f, 121)) * Maths.Clamp01((Math.Abs(x) - 34) / 40);

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        var line = new List<Vector3>();
        for (var z = Begin - 2; z <= FarEnd - 20; z += 4)
            line.Add(new Vector3(MiddleAt(z), RoadAt(z) + Rise(z), z));
        var road = s.Put("Road", s.Shared($"mesh road {Name}", () => Road(line)), Paints.Matte, scenery).WithoutShadow();
        // Only its surface: a heavy vehicle comes down deeper than a road is thick, and would hang on the lower side.
        road.Add<MeshCollider>().Mesh = s.Shared(
            $"mesh road {Name} solid",
            () => new MeshBuilder().Ribbon([.. line], RoadWidth).Build("road solid")
        );
        var path = s.Object("Path", scenery).Add<RacePath>();
        for (var i = 0; i < line.Count; i += 3)
            path.wayPoints.Add(line[i]);
        path.CreateSpline();
        var hold = path.Object.Add<RoadHold>();
        hold.gravelFrom = Foot;
        hold.gravelTo = Targets[LevelVersion] - LastThrow;
        hold.gravel = Gravel;
        hold.slow = SlowBelow;
        Skittles.PutOnRoad(s, scenery, [.. line], RoadWidth / 2, RampLookNow.Dress.Skittle, SkittlePlaces());
        AddHills(s, scenery, () => Land.Ring(Name + " ring", 150));
        Dressing.Clouds(s, scenery, new Vector3(0, 20, 250));
        DressLand(s, scenery);
    }

    private IEnumerable<Vector3> SkittlePlaces()
    {
        for (var z = SkittlesFrom; z < Targets[LevelVersion] - SkittlesEnd; z += SkittlePitch)
            for (var i = 0; i < 5; i++)
            {
                var along = z + i % 2 * SkittleRow;
                yield return new Vector3(MiddleAt(along) + (i - 2) * 2.5f, RoadAt(along) + Rise(along), along);
            }
    }

    protected abstract void DressLand(SceneBuilder s, SceneObject scenery);

    private Mesh Road(List<Vector3> line)
    {
        var mesh = new MeshBuilder(1201) { Variation = 0.02f };
        var points = line.ToArray();
        mesh.Ribbon(points, RoadWidth, Dam, i =>
        {
            var color = points[i].Z >= Foot ? Covered : Asphalt;
            return i / 2 % 2 == 0 ? color : Color.Lerp(color, Color.White, Bands);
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
        // Where it begins it is as steep as a wall, which is seen from the ramp.
        var foot = points[0] + new Vector3(0, 0, -Above);
        var top = points[1] + new Vector3(0, Above, -Above);
        const int stripes = 10;
        for (var i = 0; i < stripes; i++)
        {
            var left = new Vector3(RoadWidth * ((float)i / stripes - 0.5f), 0, 0);
            var right = new Vector3(RoadWidth * ((i + 1f) / stripes - 0.5f), 0, 0);
            mesh.Paint(i % 2 == 0 ? Look.Rail : Look.RailLight).Quad(foot + left, top + left, top + right, foot + right);
        }
        return mesh.Build("road " + Name);
    }

    /// <summary>On the road before the target, seen from there.</summary>
    protected abstract void LayProps(SceneBuilder s, SceneObject goal);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        LayProps(s, goal);
        RoadThrow.PutLast(
            s,
            goal,
            new Vector3(MiddleAt(Targets[LevelVersion] - LastThrow), RoadAt(Targets[LevelVersion] - LastThrow) + 0.06f, -LastThrow)
        );
        Stands.Frame(s, goal, RoadWidth / 2 + 6, -40, 3);
        // Winners roll on along the road, and are seen from the right.
        foreach (var z in (ReadOnlySpan<float>)[35, 60])
            Stands.Put(s, goal, new Vector3(MiddleAt(Targets[LevelVersion] + z) - RoadWidth / 2 - 7, 0, z), -90, (int)z, solid: false);
    }
}
