namespace GameContent;

/// <summary>
/// A cartoon cloud, as at an explosion, behind a hero who comes out of the target that he has hit. It separates him visually from the
/// flying pieces until he lands.
/// </summary>
internal sealed class HitCloud : Component
{
    /// <summary>Position of the cloud relative to the hero's feet, in metres. Seen from the camera, the cloud is behind him.</summary>
    private static readonly Vector3 Offset = new(0, 0.85f, -1.3f);

    /// <summary>How long the cloud takes to grow to its full size, in seconds.</summary>
    private const float OpeningTime = 0.14f;

    /// <summary>How long the cloud takes to shrink until it has disappeared, in seconds.</summary>
    private const float ClosingTime = 0.2f;

    private const float Size = 0.6f;

    /// <summary>Growth of the cloud per second, as a fraction of its size.</summary>
    private const float GrowthRate = 0.22f;

    /// <summary>Rotation speed of the cloud, in degrees per second.</summary>
    private const float TurnSpeed = 14;

    public WinnersDouble winner = null!;

    private float _open, _time;

    /// <param name="look">Three colours of the cloud, from its middle outward.</param>
    public static void Put(SceneBuilder s, WinnersDouble winner, Color[] look)
    {
        var cloud = s.Put(
                "HitCloud",
                ContentStore.Shared($"mesh hit cloud {look[0]} {look[1]} {look[2]}", () => Build(look)),
                Paints.Shining,
                winner.look,
                Offset
            )
            .WithoutShadow()
            .Add<HitCloud>();
        cloud.winner = winner;
        cloud.Transform.LocalScale = Vector3.Zero;
    }

    protected override void LateStep()
    {
        _time += Time.Delta > 0 ? Time.RealDelta : 0;
        _open = Maths.MoveTowards(_open, winner.HasLanded ? 0 : 1, Time.RealDelta / (winner.HasLanded ? ClosingTime : OpeningTime));
        Transform.LocalScale = new Vector3(Size * _open * (1 + GrowthRate * _time));
        Transform.LocalRotation = Maths.FromEuler(0, 0, TurnSpeed * _time);
    }

    /// <summary>Builds the cloud from round puffs around its middle, with spikes between them.</summary>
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
