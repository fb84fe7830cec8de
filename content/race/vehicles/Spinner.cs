/*
 * Builds the mesh of a propeller, shared under a key of radius and blade count; At and Euler don't
 * shape it and aren't in the key.
 */
namespace GameContent;

/// <summary>A propeller or rotor with blades that turn about its own Y axis.</summary>
internal sealed record Spinner(Vector3 At, Vector3 Euler, float Radius, int Blades)
{
    public Mesh Mesh => ContentStore.Shared($"mesh spinner {Radius} {Blades}", () =>
    {
        var mesh = new MeshBuilder(602) { Variation = 0.03f };
        mesh.Paint(Palette.Steel).Cylinder(new Vector3(0, -0.06f, 0), 0.12f, 0.16f, 8);
        for (var i = 0; i < Blades; i++)
        {
            mesh.Push().Turn(0, i * 360f / Blades, 0);
            // The dark part covers 0 to 0.9 of Radius and the yellow tip 0.9 to 1, so the blade
            // ends exactly at Radius.
            mesh.Paint(Palette.Dark).Box(new Vector3(Radius * 0.45f, 0, 0), new Vector3(Radius * 0.9f, 0.05f, 0.2f), 0.02f);
            mesh.Paint(Palette.Yellow).Box(new Vector3(Radius * 0.95f, 0, 0), new Vector3(Radius * 0.1f, 0.05f, 0.2f), 0.02f).Pop();
        }
        return mesh.Build("spinner");
    });
}
