namespace GameContent;

/// <summary>Water from a hose, from its nozzle to where it goes, which bursts into drops there.</summary>
internal sealed class WaterJet : Component
{
    // Times its usual width for a short one, and for one of so many metres: the end of that is to be seen, too.
    private const float Narrow = 1, Wide = 2.6f, Far = 75;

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

    /// <param name="carried">The speed of whoever holds the hose.</param>
    public void Show(Vector3 from, Vector3 to, Vector3 carried)
    {
        _jet.SetActive(true);
        _jet.Transform.SetPose(from, Maths.LookRotation(Maths.Normalise(to - from)));
        var length = Vector3.Distance(from, to);
        var wide = Maths.Lerp(Narrow, Wide, Maths.Clamp01(length / Far));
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
