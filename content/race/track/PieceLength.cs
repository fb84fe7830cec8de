namespace GameContent;

/// <summary>
/// Every other piece of the track is longer, by chance: who switches by the beat, and does not look, is soon wrong. The first
/// race is even.
/// </summary>
internal sealed class PieceLength : Component
{
    private const float Long = 1.5f;

    /// <summary>Its place among all kinds.</summary>
    public int kind;

    /// <summary>The ground, up to the end of the piece: it is stretched. What stands on it keeps its shape.</summary>
    public Transform ground = null!;

    public MeshRenderer scenery = null!;
    public MeshRenderer? fans;

    protected override void OnCreated()
    {
        if (Chance.Value >= 0.5f || CarTypeController.Instance is not { CurrentLevel: > 0 })
            return;
        var longer = TrackKinds.All[kind] with { Way = TrackKind.Length * Long };
        ground.LocalScale = new Vector3(Long, 1, 1);
        scenery.Mesh = longer.Scenery;
        fans.OrNone()?.Mesh = TrackKind.Fans(longer.Way);
        foreach (var extra in Get<ChunkType>()!.randomEnableObjects)
            extra.Transform.LocalPosition *= new Vector3(Long, 1, 1);
    }
}
