namespace GameContent;

/// <summary>The parts of the main scene that editions can replace.</summary>
internal sealed record MainParts
{
    public const string ToDrive = "to_drive";

    public static readonly (string, string) Characters = ("characters", "character_unlocked");

    public Action<SceneBuilder, LevelSelectController> Levels { get; init; } = GameContent.Levels.Fill;

    public Action<NewCarCounterManager> Vehicles { get; init; } = GameContent.Vehicles.Fill;

    public Action<BoardAnim, CoinsManager> Store { get; init; } = StoreScreen.Build;

    /// <summary>Builds the bonus mode that replaces the missions, from the boards and the canvas of the popups.</summary>
    public Action<BoardManager, SceneObject>? Bonus { get; init; }

    /// <summary>Makes what moves over the multipliers of the result. The default is a needle.</summary>
    public Func<SceneObject, Place, MultiplierIndicator>? Dial { get; init; }

    /// <summary>Makes the camera of the runs.</summary>
    public Func<SceneBuilder, Camera> MakeCamera { get; init; } = static s => FollowVehicle(s);

    /// <summary>Adds to the camera of the runs.</summary>
    public Action<SceneBuilder, Camera>? AddToCamera { get; init; }

    /// <summary>What a press on the menu does.</summary>
    public Action<GameManager> OnMenuPress { get; init; } = static game => game.StartGameplay();

    /// <summary>Key of the text that tells how to start a run.</summary>
    public string StartText { get; init; } = "tap_and_hold";

    /// <summary>Key of the text that tells what the finger is held down for. Empty where a tap is enough.</summary>
    public string HoldText { get; init; } = ToDrive;

    /// <summary>Whether a hand on the first menu shows how to start a run. False where something else has to be done first.</summary>
    public bool ShowsStart { get; init; } = true;

    /// <summary>Whether the third run starts only after the player has bought an engine and a boost upgrade.</summary>
    public bool WaitsForUpgrades { get; init; }

    /// <summary>Key of the text that tells what the player steers for. Null if the hint only says that the finger steers.</summary>
    public string? SteersFor { get; init; }

    /// <summary>Whether the hint about steering stands in the sky, apart from the hand.</summary>
    public bool SteersInSky { get; init; }

    /// <summary>Keys of the title above everything that the player can choose, and of the text about a new one.</summary>
    public (string Title, string Unlocked) Choice { get; init; } = ("vehicles", "vehicle_unlocked_jump_short");

    /// <summary>Texts and pictures of the first two upgrades.</summary>
    public (string Key, Func<Sprite> Picture)[] Skills { get; init; } =
    [("engine", static () => Icons.Engine), ("boost", static () => Icons.Boost)];

    /// <summary>Prices of upgrades by the number bought before. Null for the prices that vehicles have.</summary>
    public Curve? Prices { get; init; }

    /// <summary>How many times as much a run pays after a hundred upgrades of the income. Null for the usual factor.</summary>
    public float? Income { get; init; }

    /// <summary>How much the first hundred upgrades do, from 0 to 1. Null for the usual curve.</summary>
    public Curve? Growth { get; init; }

    /// <summary>Changes what upgrades do to vehicles. Null for the usual effects.</summary>
    public Action<CarParameterManager>? Strengths { get; init; }

    /// <summary>Ways to start a run, which the first attempt at a level offers.</summary>
    public HitChoices? Hits { get; init; }

    public PaymentPlaces Scores { get; init; } = PaymentPlaces.InMiddle;

    /// <summary>Coins for a metre of distance, and for a point of what is hit.</summary>
    public (float Metre, float Hit) Pay { get; init; } = (1, 10);

    /// <summary>Whether vehicles are driven and boosted. Characters who are thrown can do neither.</summary>
    public bool IsDriven { get; init; } = true;

    /// <summary>Whether the menu has room for its buttons below the waiting vehicle. Otherwise they stand at the sides.</summary>
    public bool HasFreeDeck { get; init; } = true;

    /// <summary>
    /// Number of targets in each level, which are hit one after another. 0 if a level has a single target that wins it.
    /// </summary>
    public int Targets { get; init; }

    /// <summary>Whether each run finds gems, for a store that takes them.</summary>
    public bool FindsGems { get; init; }

    /// <summary>Whether the menu tells when there can be no videos, for games that need them to go on.</summary>
    public bool NeedsNetwork { get; init; }

    /// <summary>Whether a held finger burns boost in the air.</summary>
    public bool HasBoost { get; init; } = true;

    /// <summary>Whether vehicles are chosen on a board of their own. Otherwise they are in the store.</summary>
    public bool HasVehicleBoard { get; init; } = true;

    /// <param name="distance">Distance of the camera as a share of the usual one. Less than 1 for vehicles smaller than a car.</param>
    /// <param name="drawsFirst">Whether the menu shows the ramp that is being drawn.</param>
    public static Camera FollowVehicle(SceneBuilder s, float distance = 1, bool drawsFirst = false)
    {
        var rig = CameraRig.Build(s, distance);
        rig.Get<Closeups>()!.drawsFirst = drawsFirst;
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        return rig.Below<Camera>()!;
    }
}
