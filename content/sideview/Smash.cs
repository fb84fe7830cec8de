namespace GameContent;

/// <summary>Makes a hit on scenery worth it: pieces fly and something cracks.</summary>
internal sealed class Smash : Component
{
    private const float SoundInterval = 0.09f;

    private static double _nextSound;

    public Color color;

    public ClipType[] sounds = [];

    /// <summary>So fast a hit is felt.</summary>
    public float speed = 7;

    /// <summary>So fast a hit leaves nothing but splinters.</summary>
    public float fatalSpeed = float.PositiveInfinity;

    protected override void ContactBegan2D(Contact2D contact)
    {
        var hit = contact.RelativeVelocity.Length();
        if (!Enabled || hit < speed || contact.Other.Layer != CarController.CarLayerValue)
            return;
        Enabled = false;
        ParticleController.Instance?.ShowParticle(Transform.Position - new Vector3(0, 0, 1), ParticleController.Type.explosionWall, color);
        // A whole heap breaks at once. A time that lies far ahead is of an earlier game.
        if (Time.Now >= _nextSound || _nextSound - Time.Now > SoundInterval)
        {
            _nextSound = Time.Now + SoundInterval;
            SfxManager.Instance?.PlaySound(sounds[Chance.Range(0, sounds.Length)], 0.8f, Chance.Range(0.85f, 1.2f), 0, false);
        }
        if (hit > fatalSpeed)
            Object.SetActive(false);
    }
}
