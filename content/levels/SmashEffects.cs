namespace GameContent;

/// <summary>What flies from a group of props, by their material. One of each serves them all.</summary>
internal sealed class SmashEffects(SceneBuilder s, SceneObject group, Color[]? pieces = null)
{
    private readonly ParticleSystem _splinters = EffectLooks.Splinters(s.Object("Splinters", group), pieces ?? PropKit.Wood);
    private readonly ParticleSystem _sparks = EffectLooks.Sparks(s.Object("Sparks", group));
    private readonly ParticleSystem _dust = EffectLooks.Dust(s.Object("Dust", group));

    public Smashing AddTo(KinematicRigid prop, bool isWood)
    {
        var smashing = prop.Object.Add<Smashing>();
        (smashing.pieces, smashing.pieceCount, smashing.dust) = isWood ? (_splinters, 22, _dust) : (_sparks, 12, _dust);
        prop.TriggerEnteredEvent.Bind(smashing, static one => one.Smash());
        return smashing;
    }
}
