namespace Game;

/// <summary>
/// Builds the track of a race from several kinds of ground, follows both vehicles, and rates how well each racer times a switch to another
/// vehicle.
/// </summary>
public sealed partial class ChunkTypeController : BehaviourSingleton<ChunkTypeController>
{
    public delegate void ChunkTypeDelegate(ChunkType chunk, ChunkType? previousChunk, ChunkType? nextChunk);

    private const float FinishTolerance = 1.75f;
    private const float BeginnersTolerance = 1.5f;
    private const int LastBeginnersLevel = 4;
    private const int FirstFullLevel = 10;

    /// <summary>The next track includes ground for this vehicle. Kept when the scene is reloaded.</summary>
    public static CarTypeEnum LastUnlockedCarValue = CarTypeEnum.None;

    /// <summary>A switch of vehicles counts as perfect within this distance of the point where the ground changes.</summary>
    public float perfectTolerance = 5;

    public ChunkFinish? finishChunk;
    public List<ChunkPair> ignoreChunkPairs = [];

    private readonly List<ChunkType> chunksPool = [];
    private readonly List<ChunkType> chunks = [];
    private readonly TrackPlace player = new();
    private readonly TrackPlace opponent = new();
    private int currentLevel;
    private bool isInited;

    public static event ChunkTypeDelegate? ChunkTypeChangedEvent;

    public static event ChunkTypeDelegate? OpponentChunkTypeChangedEvent;

    /// <summary>All kinds of ground from which a track can be built.</summary>
    public List<ChunkType> ChunksPool
    {
        get
        {
            Init();
            return chunksPool;
        }
    }

    /// <summary>The kinds of ground on the current track, in the order in which they were chosen.</summary>
    public List<ChunkType> AvailableChunks { get; private set; } = [];

    /// <summary>The sections of the track, in driving order.</summary>
    public IReadOnlyList<ChunkType> Chunks => chunks;

    public ChunkType? CurrentChunk => player.Current;

    public ChunkType? PreviousChunk => player.Previous;

    public ChunkType? NextChunk => player.Next;

    public ChunkType? OpponentCurrentChunk => opponent.Current;

    public ChunkType? OpponentPreviousChunk => opponent.Previous;

    public ChunkType? OpponentNextChunk => opponent.Next;

    /// <summary>Where the player's vehicle was in the latest frame of the race.</summary>
    public Vector3 CurrentPosition => player.Position;

    public Vector3 StartLevelPos { get; private set; }

    public Vector3 EndLevelPos { get; private set; }

    public int MaxLevelDistance { get; private set; }

    /// <summary>A switch of vehicles counts as perfect within this distance of a change of ground. It shrinks with each level.</summary>
    public float PerfectTolerance
    {
        get
        {
            var toFull = Maths.Clamp01((currentLevel - LastBeginnersLevel) / (float)(FirstFullLevel - 1 - LastBeginnersLevel));
            return perfectTolerance * Maths.Lerp(BeginnersTolerance, 1, toFull);
        }
    }

    public void Init()
    {
        if (isInited)
            return;
        isInited = true;
        chunksPool.AddRange(AllBelow<ChunkType>(inactive: true));
        foreach (var kind in chunksPool)
            kind.Object.SetActive(false);
        currentLevel = CarTypeController.Instance?.CurrentLevel ?? 0;
    }

    public ChunkType[] IgnoredChunksFor(ChunkType kind)
    {
        var ignored = new List<ChunkType>();
        foreach (var pair in ignoreChunkPairs)
            if (pair.Equals(kind) && pair.GetPair(kind) is { } other)
                ignored.Add(other);
        return [.. ignored];
    }

    /// <summary>
    /// The best vehicle for the racer's current ground. Shortly before the next ground begins, the best vehicle for that one.
    /// </summary>
    public CarTypeEnum GetCurrentBestCar(bool forOpponent)
    {
        var place = forOpponent ? opponent : player;
        var isNextMeant =
            place.Next is not null
            && (
                IsCloseEnough(place.Next, place.Position)
                || !IsCloseEnough(place.Previous, place.Position) && IsCloseEnough(place.Current, place.Position)
            );
        if ((isNextMeant ? place.Next : place.Current) is not { } chunk)
            return CarTypeEnum.None;
        return forOpponent ? chunk.RandomBestCarType : chunk.BestCarType;
    }

    public void StartChunkAndSetPositions(CarType startCar)
    {
        if (chunks.Count == 0)
            return;
        StartLevelPos = chunks[0].StartPosition with { X = startCar.WorldPosition.X };
        EndLevelPos = chunks[^1].EndPosition;
        MaxLevelDistance = Maths.Round(EndLevelPos.X - StartLevelPos.X);
        DistanceManager.Instance?.SetMarkers(chunks.ConvertAll(static chunk => chunk.EndPosition.X)[..^1], MaxLevelDistance);
        player.Current!.StartChunk(startCar);
    }

    /// <summary>False once the player has passed the end of the track.</summary>
    public bool CheckPosition(CarType car)
    {
        var position = player.Position = car.WorldPosition;
        DistanceManager.Instance?.SetDistance(Maths.Round(position.X - StartLevelPos.X), MaxLevelDistance);
        if (player.Next is { } next && next.ItsOn(position))
        {
            player.Current!.StopChunk();
            player.Advance(chunks);
            next.StartChunk(car);
            ChunkTypeChangedEvent?.Invoke(next, player.Previous, player.Next);
        }
        else if (player.Next is null && player.Current!.ItsBehind(position))
        {
            player.Current.StopChunk();
            return false;
        }
        player.Current!.UpdateParticles(car);
        return true;
    }

    /// <summary>False once the opponent has passed the end of the track.</summary>
    public bool CheckOpponentPosition(CarType car)
    {
        var position = opponent.Position = car.WorldPosition;
        DistanceManager.Instance?.SetOpponentDistance(Maths.Round(position.X - StartLevelPos.X), MaxLevelDistance);
        if (opponent.Next is { } next && next.ItsOn(position))
        {
            opponent.Advance(chunks);
            OpponentChunkTypeChangedEvent?.Invoke(next, opponent.Previous, opponent.Next);
        }
        else if (opponent.Next is null && opponent.Current!.ItsBehind(position))
        {
            player.Current!.StopChunk();
            return false;
        }
        return true;
    }

    public bool IsCloseEnough(ChunkType? chunk, Vector3 position) => IsNearEnd(chunk, position, PerfectTolerance);

    public bool IsCloseEnoughFinish(ChunkType? chunk, Vector3 position) => IsNearEnd(chunk, position, perfectTolerance * FinishTolerance);

    private static bool IsNearEnd(ChunkType? chunk, Vector3 position, float tolerance) =>
        chunk is not null && Math.Abs(chunk.EndPosition.X - position.X) <= tolerance;

    /// <summary>
    /// Whether the vehicle is near a change of ground. Also returns the ground that follows, or null on the last section.
    /// </summary>
    public bool CheckPerfectPosition(CarType car, bool forOpponent, out ChunkType? chunk)
    {
        var place = forOpponent ? opponent : player;
        var position = car.WorldPosition;
        chunk = null;
        if (place.Next is null && IsCloseEnoughFinish(place.Current, position))
            return true;
        if (IsCloseEnough(place.Next, position))
            chunk = place.Next;
        else if (IsCloseEnough(place.Previous, position))
            chunk = place.Current;
        else if (IsCloseEnough(place.Current, position))
            chunk = place.Next;
        return chunk is not null;
    }

    public bool CheckPerfectSwitch(CarType car, bool forOpponent)
    {
        if (!CheckPerfectPosition(car, forOpponent, out var chunk))
            return false;
        return chunk is null || car.carType == (forOpponent ? chunk.RandomBestCarType : chunk.BestCarType);
    }
}
