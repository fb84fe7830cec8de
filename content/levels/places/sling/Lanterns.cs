/*
 * Walks along the points of a ramp and builds a gate at every twelfth one, with a lantern and a
 * bulb on each side and one point light between them. A zone in front of the gate and a
 * ForwardLightScript on the same object serve to light it.
 */
namespace GameContent;

/// <summary>Lanterns along a slope at night. Each pair lights up when the vehicle comes by.</summary>
internal static class Lanterns
{
    public static void Build(SceneBuilder s, SceneObject scenery, RampLine ramp)
    {
        var line = ramp.Points();
        // Leaves both ends of the ramp free. A line of 18 points or fewer gets no lanterns.
        for (var i = 12; i < line.Length - 6; i += 12)
        {
            var gate = s.Object("Lanterns", scenery, line[i] + new Vector3(0, 4.2f, 5));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The lantern stands 1 metre outside the ramp and its lamp hangs 1.6 metres
                // inward, which gives the 0.6 here. Change these together.
                s.Put(
                    "Bulb",
                    s.Shared("mesh lantern bulb", static () => new MeshBuilder().Blob(default, 0.34f, 0, 1).Build("lantern bulb")),
                    Paints.HeadLamp,
                    gate,
                    new Vector3(side * (ramp.Width / 2 - 0.6f), 0.1f, 0)
                );
                s.Put(
                    "Lantern",
                    Lantern,
                    Paints.Matte,
                    gate,
                    new Vector3(side * (ramp.Width / 2 + 1), -4.2f, 0),
                    new Vector3(0, side < 0 ? 0 : 180, 0)
                );
            }
            var light = gate.Add<Light>();
            light.Kind = LightKind.Point;
            light.Color = Color.Hex("FFD27A");
            light.Range = 16;
            // Lies 16 metres before the gate, so the vehicle reaches it ahead of the lanterns.
            gate.AddZone(new Vector3(0, 0, -16), new Vector3(ramp.Width, 14, 4));
            var fade = gate.Add<ForwardLightScript>();
            fade.speed = 3;
            fade.targetLightIntensity = 2.4f;
        }
    }

    /// <summary>A lantern. Its arm points toward +x.</summary>
    public static Mesh Lantern => ContentStore.Shared("mesh lantern", static () =>
    {
        var mesh = new MeshBuilder(432) { Variation = 0.02f };
        mesh.Paint(Palette.SteelBlue).Cylinder(default, 0.14f, 4.4f, 6).Beam(new(0, 4.3f, 0), new(1.5f, 4.6f, 0), 0.14f);
        mesh.Cone(new(1.6f, 4.45f, 0), 0.5f, 0.35f, 8);
        return mesh.Build("lantern");
    });
}
