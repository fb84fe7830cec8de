namespace GameContent;

/// <summary>Behind the target, unseen until somebody has hit it: there he lands on his feet, and people cheer behind him.</summary>
internal sealed class WinnersStage : Component
{
    /// <summary>Metres behind the target.</summary>
    public const float Behind = 42;

    /// <summary>Metres above the ground on which he lands.</summary>
    public const float Height = 1.2f;

    private const float Floor = 0.5f;

    /// <summary>From its middle to the first row.</summary>
    private const float Room = 4.6f;

    /// <summary>Of what he lands on: it is not to hide his legs.</summary>
    private const float Sunk = 0.3f;

    public SceneObject party = null!;

    /// <param name="ground">Its height there.</param>
    /// <param name="stand">What he lands on.</param>
    /// <param name="look">Colours of the floor and of the awnings.</param>
    public static void Put(SceneBuilder s, SceneObject goal, float ground, Mesh stand, params Color[] look)
    {
        var stage = s.Object("WinnersStage", goal, new Vector3(0, ground, Behind)).Add<WinnersStage>();
        var party = stage.party = s.Object("Party", stage.Object);
        s.Put("Floor", Rays(look), Paints.Matte, party);
        s.Put("Stand", stand, Paints.Matte, party, new Vector3(0, Height - Sunk, 0));
        Stands.Put(s, party, new Vector3(0, 0, -Room), 180, solid: false, cloths: look, hasFaces: true);
        party.SetActive(false);
    }

    /// <summary>They lead to whoever stands in the middle.</summary>
    private static Mesh Rays(Color[] look) => ContentStore.Shared($"mesh winner's floor {look[0]} {look[1]}", () =>
    {
        const int rays = 24;
        const float wide = 11, near = 1.6f;
        var mesh = new MeshBuilder(317) { Variation = 0.02f };
        for (var i = 0; i < rays; i++)
        {
            var (from, to) = (At(i), At(i + 1));
            mesh.Paint(look[i % 2]).Face(default, from * wide + Floor * Vector3.UnitY, to * wide + Floor * Vector3.UnitY, Floor * Vector3.UnitY);
            mesh.Paint(look[(i + 1) % 2]).Face(default, from * near + Floor * Vector3.UnitY, to * near + Floor * Vector3.UnitY, to * near + Height * Vector3.UnitY, from * near + Height * Vector3.UnitY);
        }
        return mesh.Paint(Palette.Gold).Cylinder(new(0, Height - 0.14f, 0), near + 0.1f, 0.14f, rays).Paint(look[0]).Cylinder(new(0, Height - 0.1f, 0), near - 0.1f, 0.11f, rays).Build("winner's floor");

        static Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / rays);
            return new Vector3(sin, 0, cos);
        }
    });
}
