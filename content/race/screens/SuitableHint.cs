namespace GameContent;

/// <summary>In the first races a hand shows which vehicle the ground under the player wants.</summary>
internal sealed class SuitableHint : Component
{
    private const int Races = 2;

    public CarTypeButton type = null!;
    public SceneObject hand = null!;

    protected override void OnCreated() => hand.SetActive(false);

    protected override void FrameStep()
    {
        var race = CarTypeController.Instance;
        var wanted = ChunkTypeController.Instance?.CurrentChunk?.BestCarType;
        hand.SetActive(race is { IsGame: true } && race.CurrentLevel < Races && wanted == type.carTypeEnum && race.CurrentCarType != wanted);
    }
}
