namespace GameContent;

/// <summary>Fragments, sparks and dust for a group of props. Props of the same material share one particle system.</summary>
internal sealed class SmashEffects(SceneBuilder s, SceneObject group)
{
    private readonly Dictionary<Color[], ParticleSystem> _pieces = [];
    private readonly ParticleSystem _dust = EffectLooks.Dust(s.Object("Dust", group));
    private readonly ParticleSystem _sparks = BarrelSparks(s.Object("Sparks", group));

    /// <summary>
    /// Makes the sparks of steel barrels. They are kept away from the camera, where they would look like white scratches on a
    /// bright sky.
    /// </summary>
    private static ParticleSystem BarrelSparks(SceneObject owner)
    {
        var sparks = EffectLooks.Sparks(owner);
        sparks.Look = sparks.Look with { Clear = EffectLooks.BeforeVehicle };
        return sparks;
    }

    /// <param name="pieces">Colours of the fragments. Null gives sparks.</param>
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
