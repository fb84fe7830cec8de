namespace GameContent;

/// <summary>What editions with the product's main scene have of their own in it.</summary>
internal sealed record MainParts
{
    public Action<SceneBuilder, LevelSelectController> Levels { get; init; } = GameContent.Levels.Fill;

    public Action<NewCarCounterManager> Vehicles { get; init; } = GameContent.Vehicles.Fill;

    public Action<BoardAnim, CoinsManager> Store { get; init; } = StoreScreen.Build;

    /// <summary>Otherwise they are in the store.</summary>
    public bool HasVehicleBoard { get; init; } = true;
}
