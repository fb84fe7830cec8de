namespace GameContent;

/// <summary>A rock that floats beside the way of an astronaut, now above it and now below: who flies into it loses speed.</summary>
internal sealed class SpaceRock : Component
{
    private const float Size = 1.4f;

    /// <summary>Metres between the two: nobody is hit who only seems to be.</summary>
    private const float Reach = 2.7f;

    /// <summary>The share of his speed that is left to him.</summary>
    private const float Kept = 0.93f;

    // Metres up and down, and seconds, of those that drift.
    private const float Drift = 2.5f;
    private const float DriftTime = 3;

    private SceneObject _seen = null!;
    private ParticlesEnabler _splinters = null!;

    public static void Put(SceneBuilder s, SceneObject way, Vector3 at, int number, bool isAdrift)
    {
        var place = s.Object("SpaceRock", way, at);
        if (isAdrift)
        {
            var drift = place.Add<Swaying>();
            drift.reach = new Vector3(0, Drift, 0);
            drift.period = DriftTime;
            drift.phase = number * 0.3f;
        }
        var rock = place.Add<SpaceRock>();
        rock._seen = s.Put("Rock", NightThings.Meteor(number % 3), Paints.Matte, place, default, new Vector3(0, number * 70, 0), Size);
        // One that he passes would fill the picture.
        rock._seen.Add<ClearView>().near = 8;
        var turn = rock._seen.Add<RotateConstant>();
        turn.axis1 = Vector3.Normalize(new Vector3(1, 0.6f, 0.2f));
        turn.angleSpeed = 0.9f;
        rock._splinters = DebrisLooks.Debris(s.Object("Splinters", place), Palette.ConeOrange, 24).Object.Add<ParticlesEnabler>();
    }

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { isAloft: true } flier || Vector3.Distance(flier.position, Transform.Position) > Reach)
            return;
        Enabled = false;
        _seen.SetActive(false);
        _splinters.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.universalHit2);
        Vibration.PlayHeavyVibe(false);
        var speed = flier.velocity;
        flier.SetWholeRagdollVelocity(speed with { Z = speed.Z * Kept });
        Search.First<SpeedGain>()?.Show(speed.Z * (Kept - 1));
    }
}
