namespace GameContent;

/// <summary>A rock that floats above or below an astronaut's course. Flying into it costs speed.</summary>
internal sealed class SpaceRock : Component
{
    private const float Size = 1.4f;

    /// <summary>
    /// Distance within which an astronaut hits the rock, in metres. It is smaller than the rock looks, so that near misses don't count.
    /// </summary>
    private const float HitDistance = 2.7f;

    /// <summary>Fraction of the forward speed that the astronaut keeps when he hits a rock.</summary>
    private const float KeptSpeed = 0.93f;

    /// <summary>How far the rocks move up and down in the last level, in metres.</summary>
    private const float DriftDistance = 2.5f;

    /// <summary>Time in which the floating rocks move up and down once, in seconds.</summary>
    private const float DriftTime = 3;

    private SceneObject _seen = null!;
    private ParticlesEnabler _splinters = null!;

    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, int number, bool isAdrift)
    {
        var place = s.Object("SpaceRock", parent, at);
        if (isAdrift)
        {
            var drift = place.Add<Swaying>();
            drift.reach = new Vector3(0, DriftDistance, 0);
            drift.period = DriftTime;
            drift.phase = number * 0.3f;
        }
        var rock = place.Add<SpaceRock>();
        rock._seen = s.Put("Rock", NightThings.Meteor(number % 3), Paints.Matte, place, default, new Vector3(0, number * 70, 0), Size);
        // Hides the rock when it is close to the camera: otherwise it would fill the frame.
        rock._seen.Add<ClearView>().near = 8;
        var turn = rock._seen.Add<RotateConstant>();
        turn.axis1 = Vector3.Normalize(new Vector3(1, 0.6f, 0.2f));
        turn.angleSpeed = 0.9f;
        rock._splinters = DebrisLooks.Debris(s.Object("Splinters", place), Palette.ConeOrange, 24).Object.Add<ParticlesEnabler>();
    }

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { isAloft: true } flier || Vector3.Distance(flier.position, Transform.Position) > HitDistance)
            return;
        Enabled = false;
        _seen.SetActive(false);
        _splinters.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.universalHit2);
        Vibration.PlayHeavyVibe(false);
        var speed = flier.velocity;
        flier.SetWholeRagdollVelocity(speed with { Z = speed.Z * KeptSpeed });
        Search.First<SpeedGain>()?.Show(speed.Z * (KeptSpeed - 1));
    }
}
