namespace GameContent;

/// <summary>Water from a hose, in one piece from its nozzle to where it goes, which bursts into drops there.</summary>
internal sealed class WaterJet : Component
{
    private const int Rings = 18;
    private const int Sides = 12;

    // Metres: of its middle above a straight line, and half of it at the nozzle and at its end.
    private const float High = 1.5f;
    private const float Thin = 0.3f;
    private const float Thick = 0.85f;

    // Times that for a short one, and for one of so many metres: the end of that is to be seen, too.
    private const float Narrow = 0.8f, Wide = 2.3f, Far = 75;

    private static readonly Color[] Shades = [Color.Hex("35BEFA"), Color.Hex("6FDCFF"), Color.Hex("D8F7FF")];

    private SceneObject _jet = null!;
    private ParticleSystem _drops = null!;

    public static WaterJet Build(SceneBuilder s, SceneObject parent)
    {
        var jet = s.Object("Water", parent).Add<WaterJet>();
        jet._jet = s.Put("Jet", Stream, Paints.Shining, jet.Object).WithoutShadow();
        jet._jet.SetActive(false);
        jet._drops = WaterLooks.JetDrops(s.Object("Drops", jet.Object));
        return jet;
    }

    private static Mesh Stream => ContentStore.Shared("mesh water jet", static () =>
    {
        var mesh = new MeshBuilder { Variation = 0 };
        for (var ring = 0; ring < Rings; ring++)
            for (var side = 0; side < Sides; side++)
                mesh.Paint(Shades[side % Shades.Length].WithAlpha(0)).Quad(On(ring, side + 1), On(ring + 1, side + 1), On(ring + 1, side), On(ring, side));
        return mesh.Build("water jet");

        static Vector3 On(int ring, int side)
        {
            var part = (float)ring / Rings;
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
            // It is narrow at both ends: along it, too, one sees water.
            var half = Maths.Lerp(Thin, Thick, part) * (ring is 0 or Rings ? 0.3f : 1 + 0.18f * MathF.Sin(ring * 2.1f));
            return new Vector3(cos * half, sin * half + High * 4 * part * (1 - part), part);
        }
    });

    /// <param name="carried">The speed of whoever holds the hose.</param>
    public void Show(Vector3 from, Vector3 to, Vector3 carried)
    {
        _jet.SetActive(true);
        _jet.Transform.SetPose(from, Maths.LookRotation(Maths.Normalise(to - from)));
        var length = Vector3.Distance(from, to);
        var wide = Maths.Lerp(Narrow, Wide, Maths.Clamp01(length / Far));
        _jet.Transform.LocalScale = new Vector3(wide, wide, length);
        (_drops.Emission, _drops.Transform.Position, _drops.Carried) = (true, to, carried);
    }

    public void Hide()
    {
        _jet.SetActive(false);
        _drops.Emission = false;
    }
}
