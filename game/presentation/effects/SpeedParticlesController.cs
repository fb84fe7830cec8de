using static Game.EditionSet;

namespace Game;

/// <summary>Emits speed lines along the player's course: the faster the player, the more lines.</summary>
public sealed class SpeedParticlesController : Component
{
    private static readonly EditionSet EditionsWithFixedLines = new(Thrown, Heroes);

    private static SpeedParticlesController? _instance;

    /// <summary>The vehicle's body. Set by the code that loads the vehicle.</summary>
    public Body? bodyRigid;

    /// <summary>Particles per second for each unit of speed.</summary>
    public float emissionFactor;

    private ParticleSystem? particle;

    public static SpeedParticlesController? Instance => SceneSingleton.Find(ref _instance);

    protected override void OnFirstFrame()
    {
        particle = Get<ParticleSystem>();
        HideParticle();
    }

    public void ShowParticle() => Enabled = true;

    public void HideParticle()
    {
        SetRate(0);
        Enabled = false;
    }

    /// <summary>Reduces the number of speed lines until they are gone. After that, they stay off until the next run.</summary>
    public void FadeOutParticle() => StartRoutine(FadeOut());

    private IEnumerator FadeOut()
    {
        emissionFactor -= Time.Delta;
        yield return null;
        while (emissionFactor > 0)
        {
            emissionFactor -= Time.Delta;
            yield return null;
        }
        HideParticle();
    }

    protected override void FrameStep()
    {
        if (bodyRigid == null)
            return;
        var velocity = bodyRigid.Velocity;
        if (velocity != Vector3.Zero && !EditionsWithFixedLines.HasCurrent)
            Transform.Rotation = Maths.LookRotation(velocity, Vector3.UnitY);
        SetRate(velocity.Length() * emissionFactor);
    }

    private void SetRate(float rate)
    {
        particle.OrNone()?.Rate = rate;
    }
}
