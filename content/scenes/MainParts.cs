namespace GameContent;

/// <summary>The parts of the main scene that editions can replace.</summary>
internal sealed record MainParts
{
    public const string ToDrive = "to_drive";

    public static readonly (string, string) Characters = ("characters", "character_unlocked");

    public Action<SceneBuilder, LevelSelectController> Levels { get; init; } = GameContent.Levels.Fill;

    public Action<NewCarCounterManager> Vehicles { get; init; } = GameContent.Vehicles.Fill;

    public Action<BoardAnim, CoinsManager> Store { get; init; } = StoreScreen.Build;

    /// <summary>
    /// Builds the bonus mode in editions that have one instead of missions. The parameters are the game's screens and the canvas for
    /// popups.
    /// </summary>
    public Action<BoardManager, SceneObject>? Bonus { get; init; }

    /// <summary>Whether the menu offers missions. In these, vehicles drive down a ramp that the player has drawn.</summary>
    public bool HasMissions { get; init; } = true;

    /// <summary>Creates the dial that selects a multiplier for the reward on the result screen. The default dial has a needle.</summary>
    public Func<SceneObject, Place, MultiplierIndicator>? Dial { get; init; }

    /// <summary>Creates the camera for runs.</summary>
    public Func<SceneBuilder, Camera> MakeCamera { get; init; } = static s => FollowVehicle(s);

    public Action<SceneBuilder, Camera>? AddToCamera { get; init; }

    /// <summary>Called when the player presses the menu outside its buttons. By default the run starts.</summary>
    public Action<GameManager> OnMenuPress { get; init; } = static game => game.StartGameplay();

    /// <summary>Key of the text that explains how to start a run.</summary>
    public string StartText { get; init; } = "tap_and_hold";

    /// <summary>Key of the text that explains why to hold the finger down. Empty if a tap is enough.</summary>
    public string HoldText { get; init; } = ToDrive;

    /// <summary>
    /// Whether a hand on the first menu shows how to start a run. False if the player has to do something else first.
    /// </summary>
    public bool ShowsStart { get; init; } = true;

    /// <summary>Whether the third run starts only after the player has bought an engine upgrade and a boost upgrade.</summary>
    public bool WaitsForUpgrades { get; init; }

    /// <summary>
    /// Key of the text that tells players what to steer toward. Null if the hint only tells players to steer with the finger.
    /// </summary>
    public string? SteersFor { get; init; }

    /// <summary>Whether the text of the steering hint is at the top of the screen, away from the hint's picture of a hand.</summary>
    public bool SteersInSky { get; init; }

    /// <summary>
    /// Text keys: the title of the list in which the player chooses a vehicle or character, and the announcement of a new one.
    /// </summary>
    public (string Title, string Unlocked) Choice { get; init; } = ("vehicles", "vehicle_unlocked_jump_short");

    /// <summary>Texts and pictures of the first two upgrades.</summary>
    public (string Key, Func<Sprite> Picture)[] Skills { get; init; } =
    [("engine", static () => Icons.Engine), ("boost", static () => Icons.Boost)];

    /// <summary>Price of the next upgrade, depending on how many the player has already bought. Null uses the usual prices.</summary>
    public Curve? Prices { get; init; }

    /// <summary>The pay for a run is multiplied by this after a hundred income upgrades. Null uses the usual factor.</summary>
    public float? Income { get; init; }

    /// <summary>
    /// Curve for the effect of upgrades. X is the number of upgrades, where 1 stands for a hundred. Y is their effect, where 1 stands for
    /// the full effect. Null uses the usual curve.
    /// </summary>
    public Curve? Growth { get; init; }

    /// <summary>Changes the effects of upgrades on vehicles. Null keeps the usual effects.</summary>
    public Action<CarParameterManager>? Strengths { get; init; }

    /// <summary>
    /// The things that the player can choose from at the first try of a level, such as a boot and a hammer that can hit the character.
    /// </summary>
    public HitChoices? Hits { get; init; }

    public PaymentPlaces Scores { get; init; } = PaymentPlaces.InMiddle;

    /// <summary>Coins for each metre of distance, and for each point from hits.</summary>
    public (float Metre, float Hit) Pay { get; init; } = (1, 10);

    /// <summary>Whether vehicles are driven and boosted. False for thrown characters, which can do neither.</summary>
    public bool IsDriven { get; init; } = true;

    /// <summary>
    /// Whether the menu has space for its buttons below the waiting vehicle. Otherwise the buttons are at the sides of the screen.
    /// </summary>
    public bool HasFreeDeck { get; init; } = true;

    /// <summary>Number of targets in each level, if there are several that the player hits one after another. Otherwise 0.</summary>
    public int Targets { get; init; }

    /// <summary>Whether the player finds gems in each run, to spend them in the store.</summary>
    public bool FindsGems { get; init; }

    /// <summary>
    /// Whether the menu warns the player when no videos are available. True for games in which players need videos to continue.
    /// </summary>
    public bool NeedsNetwork { get; init; }

    /// <summary>Whether holding the finger down uses boost in the air.</summary>
    public bool HasBoost { get; init; } = true;

    /// <summary>Whether players select vehicles on a separate screen. Otherwise vehicles are in the store.</summary>
    public bool HasVehicleBoard { get; init; } = true;

    /// <param name="distance">
    /// Distance of the camera, relative to the usual distance. Less than 1 for vehicles smaller than a car.
    /// </param>
    /// <param name="drawsFirst">Whether players draw the ramp before each run.</param>
    public static Camera FollowVehicle(SceneBuilder s, float distance = 1, bool drawsFirst = false)
    {
        var rig = CameraRig.Build(s, distance);
        rig.Get<Closeups>()!.drawsFirst = drawsFirst;
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        return rig.Below<Camera>()!;
    }
}
