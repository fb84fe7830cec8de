namespace GameContent;

/// <summary>
/// Shows a hand that points at the button of the suitable vehicle if the player doesn't switch to it. In the first race the hand appears
/// soon, in later races only near the end of the track section.
/// </summary>
internal sealed class SuitableHint : Component
{
    private const int EarlyHintRaces = 1;

    /// <summary>Time in the wrong vehicle until the hand appears, in seconds.</summary>
    private const float HintDelay = 1.9f;

    /// <summary>Time in the wrong vehicle until the hand appears in the first race, in seconds.</summary>
    private const float FirstRaceHintDelay = 0.7f;

    public CarTypeButton type = null!;
    public SceneObject hand = null!;

    private float _wrongTime;

    protected override void OnCreated() => hand.SetActive(false);

    protected override void FrameStep()
    {
        var race = CarTypeController.Instance;
        var wanted = ChunkTypeController.Instance?.CurrentChunk?.BestCarType;
        var isWrong = race is { IsGame: true } && wanted == type.carTypeEnum && race.CurrentCarType != wanted;
        _wrongTime = isWrong ? _wrongTime + Time.Delta : 0;
        hand.SetActive(_wrongTime > (race?.CurrentLevel < EarlyHintRaces ? FirstRaceHintDelay : HintDelay));
    }
}
