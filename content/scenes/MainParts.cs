namespace GameContent;

/// <summary>What editions with the product's main scene have of their own in it.</summary>
internal sealed record MainParts
{
    public const string ToDrive = "to_drive";

    public static readonly (string, string) Characters = ("characters", "character_unlocked");

    public Action<SceneBuilder, LevelSelectController> Levels { get; init; } = GameContent.Levels.Fill;

    public Action<NewCarCounterManager> Vehicles { get; init; } = GameContent.Vehicles.Fill;

    public Action<BoardAnim, CoinsManager> Store { get; init; } = StoreScreen.Build;

    /// <summary>The bonus mode, in place of the missions: from the boards and the canvas of the popups.</summary>
    public Action<BoardManager, SceneObject>? Bonus { get; init; }

    /// <summary>What runs over the multipliers of the result; none: a needle.</summary>
    public Func<SceneObject, Place, MultiplierIndicator>? Dial { get; init; }

    /// <summary>The camera of the runs.</summary>
    public Func<SceneBuilder, Camera> Eye { get; init; } = static s => FollowVehicle(s);

    /// <summary>Adds to the camera of the runs.</summary>
    public Action<SceneBuilder, Camera>? View { get; init; }

    /// <summary>What a press on the menu does.</summary>
    public Action<GameManager> Begin { get; init; } = static game => game.StartGameplay();

    /// <summary>The text that tells how a run is started.</summary>
    public string Start { get; init; } = "tap_and_hold";

    /// <summary>The text that tells what the finger is held down for; empty where a tap is enough.</summary>
    public string Aim { get; init; } = ToDrive;

    /// <summary>A hand on the first menu shows how a run is started; not where there is something else to be done before.</summary>
    public bool ShowsStart { get; init; } = true;

    /// <summary>The third run starts only when the player has bought an engine and a boost upgrade.</summary>
    public bool WaitsForUpgrades { get; init; }

    /// <summary>The text that tells what the finger steers for; none: only that it steers.</summary>
    public string? SteersFor { get; init; }

    /// <summary>What tells how to steer stands in the sky, apart from the hand.</summary>
    public bool SteersInSky { get; init; }

    /// <summary>The texts over what the player chooses from, and for a new one.</summary>
    public (string Title, string Unlocked) Choice { get; init; } = ("vehicles", "vehicle_unlocked_jump_short");

    /// <summary>What the first two upgrades improve: their texts and pictures.</summary>
    public (string Key, Func<Sprite> Picture)[] Skills { get; init; } =
    [("engine", static () => Icons.Engine), ("boost", static () => Icons.Boost)];

    /// <summary>Prices of upgrades, by the number bought before; none: those of vehicles.</summary>
    public Curve? Prices { get; init; }

    /// <summary>What a run pays more after a hundred upgrades of the income, as a factor; none: as anywhere.</summary>
    public float? Income { get; init; }

    /// <summary>What the first hundred upgrades do, from 0 to 1; none: as anywhere.</summary>
    public Curve? Growth { get; init; }

    /// <summary>Changes what upgrades do to vehicles; none: as anywhere.</summary>
    public Action<CarParameterManager>? Strengths { get; init; }

    /// <summary>Ways to start a run, offered at the first try of a level.</summary>
    public HitChoices? Hits { get; init; }

    public BlowPlaces Scores { get; init; } = BlowPlaces.InMiddle;

    /// <summary>Coins for a metre of the way, and for a point of what is hit.</summary>
    public (float Metre, float Hit) Pay { get; init; } = (1, 10);

    /// <summary>Vehicles are driven and boosted; whoever is thrown can do neither.</summary>
    public bool IsDriven { get; init; } = true;

    /// <summary>Below what waits there the menu has room for its buttons; otherwise they stand at the sides.</summary>
    public bool HasFreeDeck { get; init; } = true;

    /// <summary>Each level has so many, of which one is hit after the other; 0: a level is won with its only one.</summary>
    public int Targets { get; init; }

    /// <summary>Each run finds some, for a store that takes them.</summary>
    public bool FindsGems { get; init; }

    /// <summary>Where videos are the way on, the menu says when there can be none.</summary>
    public bool NeedsNetwork { get; init; }

    /// <summary>What a held finger burns in the air.</summary>
    public bool HasBoost { get; init; } = true;

    /// <summary>Vehicles are chosen on a board of their own; otherwise in the store.</summary>
    public bool HasVehicleBoard { get; init; } = true;

    /// <param name="distance">Less than 1 for vehicles smaller than a car.</param>
    /// <param name="drawsFirst">The menu looks at the ramp that is being drawn.</param>
    public static Camera FollowVehicle(SceneBuilder s, float distance = 1, bool drawsFirst = false)
    {
        var rig = CameraRig.Build(s, distance);
        rig.Get<Closeups>()!.drawsFirst = drawsFirst;
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        return rig.Below<Camera>()!;
    }
}
