namespace GameContent;

/// <summary>
/// What bursts behind a hero who comes out of his target, until he lands: he stands out from it, and from all that flies about
/// there.
/// </summary>
internal sealed class HitCloud : Component
{
    /// <summary>Metres behind him, as the eye sees him, and above his feet.</summary>
    private static readonly Vector3 Place = new(0, 0.85f, -1.3f);

    /// <summary>Seconds in which it opens, and closes.</summary>
    private const float Opening = 0.14f, Closing = 0.2f;

    private const float Size = 0.6f;

    /// <summary>Of its size that it grows each second, and degrees by which it turns.</summary>
    private const float Growth = 0.22f, Turn = 14;

    public WinnersDouble winner = null!;

    private float _part, _time;

    /// <param name="look">From its heart outward.</param>
    public static void Put(SceneBuilder s, WinnersDouble winner, Color[] look)
    {
        var cloud = s.Put(
                "HitCloud",
                ContentStore.Shared($"mesh hit cloud {look[0]} {look[1]} {look[2]}", () => Build(look)),
                Paints.Shining,
                winner.look,
                Place
            )
            .WithoutShadow()
            .Add<HitCloud>();
        cloud.winner = winner;
        cloud.Transform.LocalScale = Vector3.Zero;
    }

    protected override void LateStep()
    {
        _time += Time.Delta > 0 ? Time.RealDelta : 0;
        _part = Maths.MoveTowards(_part, winner.HasLanded ? 0 : 1, Time.RealDelta / (winner.HasLanded ? Closing : Opening));
        Transform.LocalScale = new Vector3(Size * _part * (1 + Growth * _time));
        Transform.LocalRotation = Maths.FromEuler(0, 0, Turn * _time);
    }

    /// <summary>Puffs around its heart, and splinters that shoot out between them.</summary>
    private static Mesh Build(Color[] look)
    {
        const int puffs = 11;
        var mesh = new MeshBuilder(318) { Variation = 0.04f };
        for (var i = 0; i < puffs; i++)
        {
            var size = 0.36f + i * 5 % 4 * 0.05f;
            mesh.Push().Turn(0, 0, i * 360f / puffs);
            mesh.Paint(look[2]).Blob(new(0, 1 + i % 3 * 0.1f, -0.25f), size, 0.08f, 1);
            mesh.Paint(look[1]).Blob(new(0.16f, 0.66f, 0), size * 1.05f, 0.08f, 1);
            mesh.Push()
                .Turn(0, 0, 16)
                .Move(0, 1.1f, -0.2f)
                .Turn(14, 0, 0)
                .Paint(look[i % 2])
                .Cone(default, 0.13f, 0.75f + i * 3 % 4 * 0.16f, 4)
                .Pop();
            mesh.Pop();
        }
        return mesh.Paint(look[0]).Blob(new(0, 0, 0.02f), new Vector3(0.72f, 0.72f, 0.4f), 0.06f, 2).Build("hit cloud");
    }
}
