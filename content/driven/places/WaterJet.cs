namespace GameContent;

/// <summary>The jet of water from a hose, which bursts into drops at its end.</summary>
internal sealed class WaterJet : Component
{
    /// <summary>Factor for the width of a short jet.</summary>
    private const float WidthWhenShort = 1;

    /// <summary>Factor for the width of a long jet. Long jets are wider, so that their far end stays visible.</summary>
    private const float WidthWhenLong = 2.6f;

    /// <summary>Length from which the jet has its full width, in metres.</summary>
    private const float FullLength = 75;

    private SceneObject _jet = null!;
    private ParticleSystem _drops = null!;

    public static WaterJet Build(SceneBuilder s, SceneObject parent)
    {
        var jet = s.Object("Water", parent).Add<WaterJet>();
        jet._jet = s.Object("Jet", jet.Object);
        WaterLooks.Jet(jet._jet);
        jet._jet.SetActive(false);
        jet._drops = WaterLooks.JetDrops(s.Object("Drops", jet.Object));
        return jet;
    }

    /// <param name="carried">Speed of the vehicle that holds the hose.</param>
    public void Show(Vector3 from, Vector3 to, Vector3 carried)
    {
        _jet.SetActive(true);
        _jet.Transform.SetPose(from, Maths.LookRotation(Maths.Normalise(to - from)));
        var length = Vector3.Distance(from, to);
        var wide = Maths.Lerp(WidthWhenShort, WidthWhenLong, Maths.Clamp01(length / FullLength));
        _jet.Transform.LocalScale = new Vector3(wide, wide, length);
        _drops.Emission = true;
        _drops.Transform.Position = to;
        _drops.Carried = carried;
    }

    public void Hide()
    {
        _jet.SetActive(false);
        _drops.Emission = false;
    }
}
