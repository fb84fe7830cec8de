namespace GameContent;

/// <summary>
/// Headlight beams, and the light that they throw on the ground ahead. They are on in dark levels; a hit at the front turns
/// the beams off.
/// </summary>
internal static class NightLamps
{
    public static void AddTo(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        var lamps = Make("NightLamps", vehicle.Object);
        lamps.Add<CarLights>();
        vehicle.carDamageController!.headlights = Array.ConvertAll([-1, 1], side =>
        {
            var at = new Vector3(side * shape.Width * 0.34f, (shape.Sill + shape.Nose) / 2, shape.Length / 2);
            var beam = Make("Beam", lamps, at, new Vector3(4, side * 3, 0));
            beam.Add<MeshRenderer>().Show(s.Shared("mesh lamp beam", Beam), BeamPaint);
            var seen = beam.Get<MeshRenderer>()!;
            seen.CastsShadow = false;
            beam.Add<SideViewBeam>().beam = seen;
            return beam;
        });
        var light = Make("Light", lamps, new Vector3(0, 1.6f, shape.Length / 2 + 6)).Add<Light>();
        light.Kind = LightKind.Point;
        light.Color = Color.Hex("FFE7B0");
        light.Intensity = 2.6f;
        light.Range = 17;

        SceneObject Make(string name, SceneObject parent, Vector3 at = default, Vector3 euler = default)
        {
            var made = s.Object(name, parent, at, euler);
            made.Layer = RearWheelDrive.CarLayerValue;
            return made;
        }
    }

    private static Mesh Beam()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        mesh.Push().Turn(90, 0, 0);
        // The light on the ground consists of rings, each fainter than the one before.
        for (var i = 0; i < 5; i++)
            mesh.Paint(Color.White.WithAlpha(0.5f - i * 0.1f))
                .Cylinder(new(0, i * 1.8f, 0), 0.14f + i * 0.34f, 1.8f, 12, 0.14f + (i + 1) * 0.34f, closed: false);
        return mesh.Pop().Build("lamp beam");
    }

    private static Material BeamPaint => ContentStore.Shared("lamp beam", static () => new Surface
    {
        Light = SurfaceLight.Unlit,
        Blend = SurfaceBlend.Fade,
        TwoSided = true,
        Color = Color.Hex("FFF0B8").WithAlpha(0.3f),
    }.Make("lamp beam"));
}
