namespace GameContent;

/// <summary>Makes a hit on scenery worth it: pieces fly and something cracks.</summary>
internal sealed class Smash : Component
{
    private const float Felt = 7;
    private const float SoundInterval = 0.09f;

    private static double _nextSound;

    private Color _color;
    private ClipType[] _sounds = [];

    /// <summary>So fast a hit leaves nothing but splinters.</summary>
    public float fatalSpeed = float.PositiveInfinity;

    public static Smash Add(SceneObject thing, Color color, params ClipType[] sounds)
    {
        var smash = thing.Add<Smash>();
        smash._color = color;
        smash._sounds = sounds;
        return smash;
    }

    protected override void ContactBegan2D(Contact2D contact)
    {
        var hit = contact.RelativeVelocity.Length();
        if (!Enabled || hit < Felt || contact.Other.Layer != CarController.CarLayerValue)
            return;
        Enabled = false;
        ParticleController.Instance?.ShowParticle(Transform.Position - new Vector3(0, 0, 1), ParticleController.Type.explosionWall, _color);
        // A whole heap breaks at once. A time that lies far ahead is of an earlier game.
        if (Time.Now >= _nextSound || _nextSound - Time.Now > SoundInterval)
        {
            _nextSound = Time.Now + SoundInterval;
            SfxManager.Instance?.PlaySound(_sounds[Chance.Range(0, _sounds.Length)], 0.8f, Chance.Range(0.85f, 1.2f), 0, false);
        }
        if (hit > fatalSpeed)
            Object.SetActive(false);
    }
}
