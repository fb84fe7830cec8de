namespace Game;

/// <summary>
/// Manages a race in which each racer switches between vehicles to suit the ground. Starts and ends the race, and knows both racers'
/// vehicles and which racer leads. Labels, buttons and screens listen to its events.
/// </summary>
public sealed partial class CarTypeController : BehaviourSingleton<CarTypeController>
{
    public delegate void CarUnlockDelegate(CarTypeEnum carType);

    public delegate void CarTypeDelegate(CarType carType, bool itsPerfect, int perfectCount);

    public delegate void LevelCreatedDelegate(CarType playerStartCar, CarType opponentStartCar, CarType?[] availableCars);

    public delegate void LevelEndedDelegate(CarType playerStartCar, CarType opponentStartCar, bool isVictory, int currentLevel);

    private static readonly Vector3 OpponentStart = new(-3, 0, 0);

    /// <summary>
    /// Whether a new vehicle starts on the ground when a racer switches vehicles. Otherwise it starts at the height of the old one.
    /// </summary>
    public bool resetHeightAfterChange = true;

    /// <summary>Speed of a vehicle that suits the ground, in units per second.</summary>
    public float vehicleSpeed = 10;

    public Transform? opponentParent;
    public int StartPerfectsCount = 1;

    private ChunkTypeController? track;

    /// <summary>Raised when the player changes to another vehicle, and for his first vehicle of a level.</summary>
    public static event CarTypeDelegate? CarTypeChangedEvent;

    public static event CarTypeDelegate? OpponentCarTypeChangedEvent;

    public static event LevelCreatedDelegate? LevelCreatedEvent;

    public static event LevelCreatedDelegate? LevelStartedEvent;

    /// <summary>Raised at the end of a race, just before the run ends.</summary>
    public static event LevelEndedDelegate? LevelEndedEvent;

    /// <summary>Position of the player in the race: 1 if he leads, otherwise 2.</summary>
    public static int PlayerPosition { get; private set; } = 1;

    public static int OpponentPosition { get; private set; } = 2;

    public float VehicleSpeed => vehicleSpeed;

    /// <summary>The player's vehicles, in the order in which they unlock.</summary>
    public List<CarType> Cars { get; } = [];

    public List<CarType> OpponentCars { get; } = [];

    /// <summary>The player's best vehicle for each kind of ground on the track.</summary>
    public CarTypeEnum[] AvailableCarTypes { get; private set; } = [];

    public CarType?[] AvailableCars { get; private set; } = [];

    public Sprite?[] AvailableCarSprites { get; private set; } = [];

    public CarTypeEnum[] OpponentAvailableCarTypes { get; private set; } = [];

    public CarTypeEnum CurrentCarType { get; private set; } = CarTypeEnum.None;

    public CarType? CurrentCar { get; private set; }

    /// <summary>
    /// Counts how many times in a row the player has switched vehicles at the perfect moment. The count does not start at 0 but at a fixed
    /// start value.
    /// </summary>
    public int CurrentPerfects { get; private set; }

    public CarTypeEnum OpponentCurrentCarType { get; private set; } = CarTypeEnum.None;

    public CarType? OpponentCurrentCar { get; private set; }

    public int OpponentCurrentPerfects { get; private set; }

    public bool ItsVictory { get; private set; }

    /// <summary>Whether the winner is rolling to a stop.</summary>
    public bool IsFinishAnim { get; private set; }

    public bool IsGame { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Cars.AddRange(AllBelow<CarType>(inactive: true));
        foreach (var entry in carParams)
            entry.isUnlocked = IsCarUnlocked(entry.carType);
        track = ChunkTypeController.Instance;
        track.OrNone()?.Init();
        if (Cars.FindLast(car => IsCarUnlocked(car.carType)) is { } last)
            UI.CarSelect.CarSelectPanel.ShowSliderOnID = (int)last.carType;
        foreach (var car in Cars)
        {
            var copy = Copy(car, opponentParent.OrNone() ?? Transform);
            copy.SetOpponent();
            OpponentCars.Add(copy);
            car.Disable(withObject: true);
            copy.Disable(withObject: true);
        }
        if (GameManager.Instance is { } game)
        {
            game.OnGameplayStart += ButtonPlay;
            game.OnGameplayStop += GameplayStopped;
        }
        ChunkTypeController.ChunkTypeChangedEvent += ChunkChanged;
        ChunkTypeController.OpponentChunkTypeChangedEvent += OpponentChunkChanged;
    }

    protected override void OnFirstFrame() => CreateLevel();

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
        {
            game.OnGameplayStart -= ButtonPlay;
            game.OnGameplayStop -= GameplayStopped;
        }
        ChunkTypeController.ChunkTypeChangedEvent -= ChunkChanged;
        ChunkTypeController.OpponentChunkTypeChangedEvent -= OpponentChunkChanged;
    }

    private void GameplayStopped() => IsGame = false;

    public void CreateLevel() => CreateLevel(false);

    /// <summary>Creates a new race track and places both vehicles at its start.</summary>
    /// <param name="useLegendary">Whether the track suits the rarest vehicles, even if the player does not own them.</param>
    public void CreateLevel(bool useLegendary)
    {
        if (track == null)
            return;
        track.GenerateChunks(useLegendary);
        var kinds = track.AvailableChunks.ToArray();
        AvailableCarTypes = Array.ConvertAll(kinds, static kind => kind.BestCarType);
        OpponentAvailableCarTypes = Array.ConvertAll(kinds, static kind => kind.RandomBestCarType);
        AvailableCars = Array.ConvertAll(AvailableCarTypes, type => GetCar(type, forOpponent: false));
        AvailableCarSprites = Array.ConvertAll(AvailableCarTypes, GetSprite);
        CurrentCarType = OpponentCurrentCarType = CarTypeEnum.None;
        CurrentPerfects = OpponentCurrentPerfects = StartPerfectsCount;
        PlayerPosition = 1;
        OpponentPosition = 2;
        ChangeCar(track.GetCurrentBestCar(forOpponent: false), force: true);
        ChangeOpponentCar(track.GetCurrentBestCar(forOpponent: true), force: true);
        if (CurrentCar == null || OpponentCurrentCar == null)
            return;
        track.StartChunkAndSetPositions(CurrentCar);
        LevelCreatedEvent?.Invoke(CurrentCar, OpponentCurrentCar, AvailableCars);
    }

    public CarType? GetCar(CarTypeEnum carType, bool forOpponent)
    {
        foreach (var car in forOpponent ? OpponentCars : Cars)
            if (car.carType == carType)
                return car;
        return null;
    }

    /// <summary>Switches the player to another vehicle, which continues from the position of the old one.</summary>
    public bool ChangeCar(CarTypeEnum carType, bool force)
    {
        if (!force && (!IsGame || carType == CurrentCarType) || GetCar(carType, forOpponent: false) is not { } car)
            return false;
        var old = CurrentCar.OrNone();
        CurrentCarType = carType;
        CurrentCar = car;
        Exchange(old, car, Vector3.Zero);
        var isPerfect = track!.CheckPerfectSwitch(car, forOpponent: false);
        CurrentPerfects = isPerfect ? CurrentPerfects + 1 : StartPerfectsCount;
        CarTypeChangedEvent?.Invoke(car, isPerfect, CurrentPerfects);
        return true;
    }

    public bool ChangeOpponentCar(CarTypeEnum carType, bool force)
    {
        if (!force && (!IsGame || carType == OpponentCurrentCarType) || GetCar(carType, forOpponent: true) is not { } car)
            return false;
        var old = OpponentCurrentCar.OrNone();
        OpponentCurrentCarType = carType;
        OpponentCurrentCar = car;
        Exchange(old, car, OpponentStart);
        var isPerfect = track!.CheckPerfectSwitch(car, forOpponent: true);
        OpponentCurrentPerfects = isPerfect ? OpponentCurrentPerfects + 1 : StartPerfectsCount;
        OpponentCarTypeChangedEvent?.Invoke(car, isPerfect, OpponentCurrentPerfects);
        return true;
    }

    private void Exchange(CarType? old, CarType car, Vector3 start)
    {
        var position = old?.LocalPosition ?? start;
        if (resetHeightAfterChange)
            position.Y = 0;
        var rotation = old?.Rotation ?? Quaternion.Identity;
        var velocity = old?.Velocity ?? 0;
        old?.Disable(withObject: true);
        car.Enable(position, rotation, velocity);
    }

    /// <summary>Starts the race. Called when the run starts.</summary>
    public void ButtonPlay()
    {
        if (CurrentCar == null || OpponentCurrentCar == null)
            return;
        IsGame = true;
        foreach (var car in Cars)
            car.StartGame();
        foreach (var car in OpponentCars)
            car.StartGame();
        CurrentCar.RefreshChunkParameters(track!.CurrentChunk!, track.PreviousChunk, track.NextChunk);
        OpponentCurrentCar.RefreshChunkParameters(track.OpponentCurrentChunk!, track.OpponentPreviousChunk, track.OpponentNextChunk);
        StartOpponent(itsNewChunk: false);
        LevelStartedEvent?.Invoke(CurrentCar, OpponentCurrentCar, AvailableCars);
    }

    public void ButtonRestart() => GameManager.Instance?.ResetGameplay();

    private void ChunkChanged(ChunkType chunk, ChunkType? previousChunk, ChunkType? nextChunk) =>
        CurrentCar.OrNone()?.RefreshChunkParameters(chunk, previousChunk, nextChunk);

    private void OpponentChunkChanged(ChunkType chunk, ChunkType? previousChunk, ChunkType? nextChunk)
    {
        OpponentCurrentCar.OrNone()?.RefreshChunkParameters(chunk, previousChunk, nextChunk);
        StartOpponent(itsNewChunk: true);
    }

    protected override void FrameStep()
    {
        if (IsGame)
            FollowRace();
        if (!IsFinishAnim || ChunkFinish.Instance is { } finish && finish.CheckPosition())
            return;
        IsFinishAnim = false;
        StopBoth();
    }

    private void FollowRace()
    {
        var playerLeads = CurrentCar!.WorldPosition.X >= OpponentCurrentCar!.WorldPosition.X;
        (PlayerPosition, OpponentPosition) = playerLeads ? (1, 2) : (2, 1);
        if (!track!.CheckPosition(CurrentCar))
            GameEnd(true);
        if (!track.CheckOpponentPosition(OpponentCurrentCar))
            GameEnd(false);
    }

    /// <summary>Ends the race. Only the first call counts.</summary>
    public void GameEnd(bool victory)
    {
        if (!IsGame)
            return;
        IsGame = false;
        ItsVictory = victory;
        StopOpponent();
        if (victory)
        {
            IsFinishAnim = true;
            CurrentCar!.FinishAnim();
            ChunkFinish.Instance?.EnableChunk(CurrentCar, CurrentPerfects);
            OpponentCurrentCar.OrNone()?.EndGame();
        }
        else
        {
            StopBoth();
        }
        LevelEndedEvent?.Invoke(CurrentCar!, OpponentCurrentCar!, ItsVictory, CurrentLevel);
        GameManager.Instance?.EndGameplay();
    }

    private void StopBoth()
    {
        CurrentCar.OrNone()?.EndGame();
        OpponentCurrentCar.OrNone()?.EndGame();
        Enabled = false;
    }
}
