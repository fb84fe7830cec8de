namespace Stage;

/// <summary>All particle systems and trails. They are updated in each frame, even if they are not drawn.</summary>
internal static class Effects
{
    private static readonly List<ParticleSystem> Systems = [];
    private static readonly List<TrailRenderer> Trails = [];

    public static void Add(ParticleSystem system) => Systems.Add(system);

    public static void Remove(ParticleSystem system) => Systems.Remove(system);

    public static void Add(TrailRenderer trail) => Trails.Add(trail);

    public static void Remove(TrailRenderer trail) => Trails.Remove(trail);

    /// <summary>Called once per frame, after all poses are final.</summary>
    public static void Advance()
    {
        for (var i = 0; i < Systems.Count; i++)
            Systems[i].Advance(Time.Delta);
        for (var i = 0; i < Trails.Count; i++)
            Trails[i].Advance();
        VideoPlayer.AdvanceAll();
    }

    public static void Reset()
    {
        Systems.Clear();
        Trails.Clear();
    }
}
