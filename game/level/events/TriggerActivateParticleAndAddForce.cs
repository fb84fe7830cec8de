namespace Game;

/// <summary>Throws props around, with effects and sounds, when the vehicle enters this volume.</summary>
public sealed class TriggerActivateParticleAndAddForce : Component
{
    public Body?[] rigidsToAddForce = [];

    /// <summary>Effects that are activated one after another.</summary>
    public SceneObject?[] particlesToEnabled = [];

    /// <summary>Minimum and maximum time between the activation of two effects, in seconds.</summary>
    public Vector2 particleInterval = new(0, 0.1f);

    public AudioSource?[] audioToPlay = [];

    /// <summary>Minimum and maximum pause between two sounds, in seconds.</summary>
    public Vector2 audioInterval = new(0, 0.1f);
    public SceneObject?[] disableObjects = [];

    private bool triggered;

    protected override void TriggerBegan(Collider other)
    {
        if (triggered || other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        triggered = true;
        foreach (var body in rigidsToAddForce)
            if (body != null)
                Throw(body);
        StartRoutine(ShowParticles());
        if (SfxManager.AudioEnabled)
            StartRoutine(PlaySounds());
        disableObjects.SetActive(false);
    }

    private static void Throw(Body body)
    {
        var power = Chance.Range(10f, 50f);
        body.Object.SetActive(true);
        body.Kinematic = false;
        var force = Vector3.Zero.Random(Vector3.One);
        body.AddForce(new Vector3((force.X - 0.5f) / 3, force.Y * 0.5f, force.Z) * power, ForceMode.VelocityChange);
        body.AddTorque(Chance.InUnitSphere * power);
    }

    private IEnumerator ShowParticles()
    {
        foreach (var effect in particlesToEnabled)
        {
            effect.OrNone()?.SetActive(true);
            yield return Wait.Seconds(particleInterval.Random());
        }
    }

    private IEnumerator PlaySounds()
    {
        foreach (var sound in audioToPlay)
        {
            sound.OrNone()?.Play();
            yield return Wait.Seconds(audioInterval.Random());
        }
    }
}
