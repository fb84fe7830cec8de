namespace GameContent;

/// <summary>Mines one above the other, from the ground up to where nobody dives, with a gap to dive through.</summary>
internal static class MineChain
{
    public const string Links = "Links";

    private const float Pitch = 4.8f;
    private const float Top = 34;

    /// <summary>Each of both goes on into the ground, or out of sight.</summary>
    private const float Length = 30;

    /// <param name="gap">Its middle, above the ground.</param>
    /// <param name="half">From there to the first mines.</param>
    /// <param name="drift">Metres up and down.</param>
    /// <returns>The middle of the gap.</returns>
    public static SceneObject Put(SceneBuilder s, SceneObject parent, float z, float gap, float half, float drift)
    {
        var chain = s.Object("Chain", parent, new Vector3(0, gap, z));
        foreach (var way in (ReadOnlySpan<int>)[-1, 1])
        {
            s.Put(Links, ReefThings.Chain(Length), Paints.Matte, chain, new Vector3(0, way * half, 0), new Vector3(0, 0, way < 0 ? 180 : 0))
                .WithoutShadow();
            for (var y = way * half; gap + y is > 0.5f and < Top; y += way * Pitch)
                SeaMine.Put(s, s.Object("Place", chain, new Vector3(0, y, 0)), isFirst: y == way * half);
        }
        if (drift == 0)
            return chain;
        var sway = chain.Add<Swaying>();
        sway.reach = new Vector3(0, drift, 0);
        sway.period = 3.6f;
        sway.phase = Chance.Value;
        return chain;
    }
}
