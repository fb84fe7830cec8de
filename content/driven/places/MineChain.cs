namespace GameContent;

/// <summary>A chain of mines across the course, from the ground up to a height that no boat reaches, with a gap to dive through.</summary>
internal static class MineChain
{
    public const string Links = "Links";

    private const float MineSpacing = 4.8f;
    private const float HighestMine = 34;

    /// <summary>
    /// Length of the chain above the gap and below it, in metres. The upper part ends out of sight, the lower part in the ground.
    /// </summary>
    private const float ChainEnd = 30;

    /// <param name="gap">Height of the gap's middle above the ground, in metres.</param>
    /// <param name="half">Half the gap's height, in metres.</param>
    /// <param name="drift">How far the chain moves up and down, in metres.</param>
    /// <returns>The chain; its origin is the middle of the gap.</returns>
    public static SceneObject Put(SceneBuilder s, SceneObject parent, float z, float gap, float half, float drift)
    {
        var chain = s.Object("Chain", parent, new Vector3(0, gap, z));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var turn = new Vector3(0, 0, side < 0 ? 180 : 0);
            s.Put(Links, ReefThings.Chain(ChainEnd), Paints.Matte, chain, new Vector3(0, side * half, 0), turn)
                .WithoutShadow();
            for (var y = side * half; gap + y is > 0.5f and < HighestMine; y += side * MineSpacing)
                SeaMine.Put(s, s.Object("Place", chain, new Vector3(0, y, 0)), isFirst: y == side * half);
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
