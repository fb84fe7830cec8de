using System.Globalization;

namespace Game;

// Builds the race track: chooses kinds of ground and places copies of their sections one after another.
public sealed partial class ChunkTypeController
{
    private static readonly Vector3 Beginning = new(-15, 0, 0);

    public void GenerateChunks(bool useLegendary)
    {
        Init();
        foreach (var chunk in chunks)
            Destroy(chunk.Object);
        chunks.Clear();
        var featured = ChooseKinds(FindUnlocked(useLegendary));
        CopyKinds(featured);
        player.Begin(chunks);
        opponent.Begin(chunks);
        PlaceChunks();
    }

    private List<ChunkType> FindUnlocked(bool useLegendary)
    {
        var unlocked = new List<ChunkType>();
        foreach (var kind in chunksPool)
        {
            kind.ClearCachedValues(useLegendary);
            if (CarTypeController.Instance is not { } race || race.IsAnyCarUnlocked(kind.BestCarTypes))
                unlocked.Add(kind);
        }
        return unlocked;
    }

    /// <returns>
    /// The kind of ground that suits the vehicle that was just unlocked. Null if no vehicle was unlocked or no ground suits it.
    /// </returns>
    private ChunkType? ChooseKinds(List<ChunkType> kinds)
    {
        if (currentLevel == 0)
            LastUnlockedCarValue = CarTypeEnum.Mustang;
        var count = CarTypeController.Instance?.UniqueChunksPerLevel ?? kinds.Count;
        if (kinds.Count < count)
        {
            EngineLog.Error("[VENKO] Trying get more chunk than we have unlocked...", this);
            count = kinds.Count;
        }
        ChunkType? featured = null;
        AvailableChunks = [];
        while (AvailableChunks.Count < count && kinds.Count > 0)
        {
            ChunkType? chosen = null;
            if (LastUnlockedCarValue != CarTypeEnum.None)
            {
                featured = chosen = kinds.Find(static kind => kind.BestCarType == LastUnlockedCarValue);
                LastUnlockedCarValue = CarTypeEnum.None;
            }
            chosen ??= Draw(kinds, static _ => true);
            if (AvailableChunks.Count == 0 && chosen.dontUseAsFirst)
            {
                featured = null;
                chosen = Draw(kinds, static kind => !kind.dontUseAsFirst);
            }
            AvailableChunks.Add(chosen);
            kinds.Remove(chosen);
            foreach (var ignored in IgnoredChunksFor(chosen))
                kinds.Remove(ignored);
        }
        return featured;
    }

    private void CopyKinds(ChunkType? featured)
    {
        foreach (var kind in AvailableChunks)
        {
            // Select the vehicles for this kind of ground now, so that all its copies on the track use the same ones.
            _ = kind.BestCarType;
            _ = kind.RandomBestCarType;
        }
        if (AvailableChunks.Count == 0)
            return;
        var length = CarTypeController.Instance?.ChunksLengthPerLevel ?? AvailableChunks.Count;
        var unused = new List<ChunkType>(AvailableChunks);
        ChunkType? last = null;
        for (var i = 0; i < length; i++)
        {
            var kind =
                i == 0 && featured is not null ? featured : Draw(AvailableChunks, one => one != last && (i > 0 || !one.dontUseAsFirst));
            if (i == length - 1 && unused.Count > 0)
                kind = unused[0];
            unused.Remove(kind);
            var copy = Copy(kind, Transform);
            copy.Name = string.Create(CultureInfo.InvariantCulture, $"{kind.Name} - {i}");
            copy.Object.SetActive(true);
            chunks.Add(copy);
            last = kind;
        }
    }

    /// <summary>Returns a random kind of ground that meets the condition, or any kind if none does.</summary>
    private static ChunkType Draw(List<ChunkType> kinds, Predicate<ChunkType> fits)
    {
        var fitting = kinds.FindAll(fits);
        if (fitting.Count == 0)
            fitting = kinds;
        return fitting[Chance.Range(0, fitting.Count)];
    }

    private void PlaceChunks()
    {
        var at = Beginning;
        foreach (var chunk in chunks)
        {
            chunk.Transform.Position = at;
            at = chunk.EndPosition;
        }
        finishChunk.OrNone()?.Transform.Position = at;
    }
}
