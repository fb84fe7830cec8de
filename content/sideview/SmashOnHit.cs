namespace GameContent;

/// <summary>Lets pieces fly and plays a sound when a car hits this piece of scenery.</summary>
internal sealed class SmashOnHit : Component
{
    /// <summary>Slowest impact that makes pieces fly and plays a sound, in metres per second.</summary>
    private const float MinImpact = 7;

    /// <summary>Shortest time between two sounds of breaking things, in seconds.</summary>
    private const float SoundInterval = 0.09f;

    private static double _nextSound;

    private Color _color;
    private ClipType[] _sounds = [];

    /// <summary>The object disappears when it is hit at a higher speed than this, in metres per second.</summary>
    public float fatalSpeed = float.PositiveInfinity;

    public static SmashOnHit Add(SceneObject thing, Color color, params ClipType[] sounds)
    {
        var smash = thing.Add<SmashOnHit>();
        smash._color = color;
        smash._sounds = sounds;
        return smash;
    }

    protected override void ContactBegan2D(Contact2D contact)
    {
        var hit = contact.RelativeVelocity.Length();
        if (!Enabled || hit < MinImpact || contact.Other.Layer != CarController.CarLayerValue)
            return;
        Enabled = false;
        ParticleController.Instance?.ShowParticle(Transform.Position - new Vector3(0, 0, 1), ParticleController.Type.explosionWall, _color);
        // Play a sound only now and then, because a whole heap breaks at once. If the next sound is due only in the far future, its time
        // was set before the game restarted, so ignore it.
        if (Time.Now >= _nextSound || _nextSound - Time.Now > SoundInterval)
        {
            _nextSound = Time.Now + SoundInterval;
            SfxManager.Instance?.PlaySound(_sounds[Chance.Range(0, _sounds.Length)], 0.8f, Chance.Range(0.85f, 1.2f), 0, false);
        }
        if (hit > fatalSpeed)
            Object.SetActive(false);
    }
}
