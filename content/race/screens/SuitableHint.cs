namespace GameContent;

/// <summary>
/// A hand shows which vehicle the ground under the player wants: in the first race soon, later only to who has hardly
/// any of that ground left. One switch that was overlooked is not to cost the race.
/// </summary>
internal sealed class SuitableHint : Component
{
    private const int Races = 1;

    // Seconds on the wrong wheels. Who switches a little early is praised for it.
    private const float Patience = 1.9f;
    private const float FirstPatience = 0.7f;

    public CarTypeButton type = null!;
    public SceneObject hand = null!;

    private float _wrong;

    protected override void OnCreated() => hand.SetActive(false);

    protected override void FrameStep()
    {
        var race = CarTypeController.Instance;
        var wanted = ChunkTypeController.Instance?.CurrentChunk?.BestCarType;
        var isWrong = race is { IsGame: true } && wanted == type.carTypeEnum && race.CurrentCarType != wanted;
        _wrong = isWrong ? _wrong + Time.Delta : 0;
        hand.SetActive(_wrong > (race?.CurrentLevel < Races ? FirstPatience : Patience));
    }
}
