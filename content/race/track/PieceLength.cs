namespace GameContent;

/// <summary>Every other piece of the track is longer, by chance: who switches by the beat, and does not look, is soon wrong. The first race is even.</summary>
internal sealed class PieceLength : Component
{
    private const float Long = 1.5f;

    protected override void OnCreated()
    {
        if (Chance.Value < 0.5f && CarTypeController.Instance is { CurrentLevel: > 0 })
            Transform.LocalScale = new Vector3(Long, 1, 1);
    }
}
