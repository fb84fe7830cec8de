namespace GameContent;

/// <summary>What editions with the product's main scene have of their own in it.</summary>
internal sealed record MainParts
{
    public const string ToDrive = "to_drive";

    public Action<SceneBuilder, LevelSelectController> Levels { get; init; } = GameContent.Levels.Fill;

    public Action<NewCarCounterManager> Vehicles { get; init; } = GameContent.Vehicles.Fill;

    public Action<BoardAnim, CoinsManager> Store { get; init; } = StoreScreen.Build;

    /// <summary>The bonus mode, in place of the missions: from the boards and the canvas of the popups.</summary>
    public Action<BoardManager, SceneObject>? Bonus { get; init; }

    /// <summary>What runs over the multipliers of the result; none: a needle.</summary>
    public Func<SceneObject, Place, MultiplierIndicator>? Dial { get; init; }

    /// <summary>Adds to the camera of the runs.</summary>
    public Action<SceneBuilder, Camera>? View { get; init; }

    /// <summary>The text that tells what the finger is held down for.</summary>
    public string Aim { get; init; } = ToDrive;

    /// <summary>Otherwise they are in the store.</summary>
    public bool HasVehicleBoard { get; init; } = true;
}
