namespace GameContent;

/// <summary>What flies from a group of props, by their material. Those of one material share it.</summary>
internal sealed class SmashEffects(SceneBuilder s, SceneObject group)
{
    private readonly Dictionary<Color[], ParticleSystem> _pieces = [];
    private readonly ParticleSystem _dust = EffectLooks.Dust(s.Object("Dust", group));
    private readonly ParticleSystem _sparks = OfBarrels(s.Object("Sparks", group));

    /// <summary>None of them near the eye: before a bright sky they would be white scratches.</summary>
    private static ParticleSystem OfBarrels(SceneObject owner)
    {
        var sparks = EffectLooks.Sparks(owner);
        sparks.Look = sparks.Look with { Clear = EffectLooks.BeforeVehicle };
        return sparks;
    }

    /// <param name="pieces">Their colours; none: sparks.</param>
    public Smashing AddTo(KinematicRigid prop, Color[]? pieces)
    {
        var smashing = prop.Object.Add<Smashing>();
        smashing.dust = _dust;
        (smashing.pieces, smashing.pieceCount) = pieces is null ? (_sparks, 14) : (PiecesOf(pieces), 12);
        prop.TriggerEnteredEvent.Bind(smashing, static one => one.Smash());
        return smashing;
    }

    private ParticleSystem PiecesOf(Color[] colors)
    {
        if (!_pieces.TryGetValue(colors, out var system))
            _pieces[colors] = system = DebrisLooks.Splinters(s.Object("Pieces", group), colors);
        return system;
    }
}
