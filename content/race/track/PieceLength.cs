namespace GameContent;

/// <summary>
/// Makes about every other section of the track longer, at random, so that players can't switch vehicles by rhythm without looking. In the
/// first race all sections have the same length.
/// </summary>
internal sealed class PieceLength : Component
{
    private const float LongScale = 1.5f;

    /// <summary>Index of the track section's ground in <see cref="TrackKinds.All"/>.</summary>
    public int kind;

    /// <summary>The ground of the track section. Only the ground is stretched; the things on it keep their shape.</summary>
    public Transform ground = null!;

    public MeshRenderer scenery = null!;
    public MeshRenderer? fans;

    protected override void OnCreated()
    {
        if (Chance.Value >= 0.5f || CarTypeController.Instance is not { CurrentLevel: > 0 })
            return;
        var longer = TrackKinds.All[kind] with { Length = TrackKind.UsualLength * LongScale };
        ground.LocalScale = new Vector3(LongScale, 1, 1);
        scenery.Mesh = longer.Scenery;
        fans.OrNone()?.Mesh = TrackKind.Fans(longer.Length);
        foreach (var extra in Get<ChunkType>()!.randomEnableObjects)
            extra.Transform.LocalPosition *= new Vector3(LongScale, 1, 1);
    }
}
