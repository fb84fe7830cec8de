namespace GameContent;

/// <summary>Scenery of a side view that never touches the car: trees, houses, clouds, balloons.</summary>
internal static class SideDressing
{
    /// <summary>Position along the road at which the area of the spectators begins, in metres.</summary>
    private const float FansFrom = -15;

    /// <summary>Position along the road at which the area of the spectators ends, in metres.</summary>
    private const float FansTo = 31;

    /// <summary>Distance of the spectators' stands behind the road, in metres.</summary>
    private const float FansAt = 8;

    /// <summary>Distance from the road to the far edge of the spectators' area, in metres.</summary>
    private const float FansEnd = 20;

    /// <param name="finish">X of the finish, where stands take the place of trees; null in levels without a finish.</param>
    public static void Build(SceneBuilder s, string name, SideLand land, float from, float to, float? finish = null)
    {
        var scenery = s.Object("Scenery");
        foreach (var piece in s.Shared($"mesh {name} plants", () => PlantPieces(land, from, to, finish).ToArray()))
            s.Put("Plants", piece, Paints.Matte, scenery);
        var source = new ChanceSource(421);
        for (var x = from + 20; x < to; x += 46)
        {
            var at = x + source.Range(-8f, 8f);
            var z = source.Range(24f, 40f);
            if (!land.IsDry(at, z) || !land.IsDry(at, z - 4))
                continue;
            s.Put(
                "House",
                Things.House((int)(x / 46) & 1),
                Paints.Matte,
                scenery,
                new Vector3(at, land.Height(at, z) - 0.3f, z),
                new Vector3(0, source.Range(-30f, 30f), 0)
            );
        }
        for (var x = from - 100; x < to + 100; x += 34)
            s.Put(
                    "Cloud",
                    SkyThings.Cloud((int)(x / 34) & 1),
                    Paints.Cloud,
                    scenery,
                    new Vector3(x + source.Range(-12f, 12f), source.Range(60f, 165f), source.Range(150f, 330f)),
                    new Vector3(0, source.Range(-20f, 20f), 0),
                    source.Range(0.8f, 1.7f)
                )
                .WithoutShadow();
        // Leave out balloons in the slingshot level, which has no finish: its camera sees little sky, and the displays cover that.
        if (finish is null)
            return;
        Span<(float X, float Y, float Z, float Size)> balloons = stackalloc (float, float, float, float)[(int)((to - from) / 45)];
        for (var i = 0; i < balloons.Length; i++)
            balloons[i] = (
                from + (i + source.Range(0.2f, 0.8f)) * 45,
                source.Range(24f, 50f),
                source.Range(35f, 90f),
                source.Range(0.6f, 1f)
            );
        Dressing.Balloons(s, scenery, balloons);
    }

    /// <summary>
    /// Adds stands with spectators behind the road, beyond the end of the ramp. On screen, the flying car is in front of them.
    /// </summary>
    public static void AddFans(SceneBuilder s, SideLand land)
    {
        var fans = s.Object("Fans");
        for (var i = 0; i < 2; i++)
        {
            var x = FansFrom + 1 + (i + 0.5f) * (Stands.Length + 0.5f);
            Stands.Put(s, fans, new Vector3(x, land.Height(x, FansAt) - 0.3f, FansAt), 0, i, solid: false);
        }
    }

    /// <summary>Plants merged into long meshes: dense behind the road, low and sparse in front of it.</summary>
    private static IEnumerable<Mesh> PlantPieces(SideLand land, float from, float to, float? finish)
    {
        const float length = 60;
        // In the slingshot level the camera looks along the road. The trees begin farther from the road there, so that a meadow is behind
        // the targets.
        var wood = finish is null ? 70 : 8.5f;
        var source = new ChanceSource(422);
        for (var left = from; left < to; left += length)
        {
            var mesh = new MeshBuilder(423) { Variation = 0 };
            for (var i = 0; i < 190; i++)
            {
                var x = left + source.Range(0f, length);
                var depth = source.Range(0f, 1f);
                var z = i % 2 == 0 ? -5 - depth * 15 : wood + depth * depth * 104;
                var kind = source.Range(0, Plants.Kinds);
                if (finish is not null && x is > FansFrom and < FansTo && z is > 0 and < FansEnd)
                    continue;
                if (
                    !land.IsDry(x, z)
                    || z is > 0 and < FlagPole.StandsDepth && Math.Abs(x - finish ?? float.MaxValue) < FlagPole.StandsHalfWidth
                )
                    continue;
                var plant = z < 0 ? i % 14 == 0 ? Plants.Rock(kind) : Plants.Bush(kind)
                    : Relief.At(x * 0.03f, z * 0.03f, 41) > -0.1f ? Plants.Pine(kind)
                    : Plants.Round(kind);
                mesh.Push()
                    .Move(x, land.Height(x, z) - 0.25f, z)
                    .Turn(0, source.Range(0f, 360f), 0)
                    .Scale(source.Range(0.8f, 1.35f) * (z < 0 ? 0.8f : 1))
                    .Add(plant)
                    .Pop();
            }
            AddFinds(mesh, land, left, length, source);
            yield return mesh.Build("plants");
        }
    }

    private static void AddFinds(MeshBuilder mesh, SideLand land, float left, float length, ChanceSource source)
    {
        Put(Fossils.Skeleton, left + length * source.Range(0.3f, 0.7f), -4.3f, source.Range(-12f, 12f), 0.8f);
        for (var x = left + 2; x < left + length; x += 3)
            Put(
                source.Range(0, 3) switch
                {
                    0 => Fossils.Ammonite,
                    1 => Fossils.Thigh,
                    _ => Plants.Rock(0),
                },
                x,
                -source.Range(3.1f, 7f),
                source.Range(0f, 360f),
                source.Range(0.35f, 0.7f)
            );

        void Put(Mesh find, float x, float z, float turn, float size) =>
            mesh.Push().Move(x, land.Height(x, z), z).Turn(90 - land.Slope(x, z), 0, 0).Turn(0, 0, turn).Scale(size).Add(find).Pop();
    }
}
