namespace Game.Tests.Modes;

/// <summary>A race on simple track pieces: five kinds of ground, each 36 m long.</summary>
internal sealed class RaceRun : IDisposable
{
    public const string Road = "Road";
    public const string Mud = "Mud";
    public const string Air = "Air";
    public const string Sea = "Sea";
    public const string Ruins = "Ruins";

    private static readonly (string Name, CarTypeEnum[] Best)[] Kinds =
    [
        (Road, [CarTypeEnum.Mustang, CarTypeEnum.Porche, CarTypeEnum.Lambo]),
        (Mud, [CarTypeEnum.Jeep]),
        (Air, [CarTypeEnum.Cessna]),
        (Sea, [CarTypeEnum.Boat, CarTypeEnum.Yacht]),
        (Ruins, [CarTypeEnum.Tank]),
    ];

    public RaceRun(int level, ulong seed = 1, params CarTypeEnum[] sold)
    {
        ChunkTypeController.LastUnlockedCarValue = CarTypeEnum.None;
        Run = FreshRun.Start(new RunOptions { Seed = seed });
        Preferences.Set("cpl", level);
        Run.Load(s => Build(s, sold));
        Run.Step();
    }

    public GameRun Run { get; }

    public static CarTypeController Race => CarTypeController.Instance!;

    public static ChunkTypeController Track => ChunkTypeController.Instance!;

    public static IEnumerable<string> Names => Track.Chunks.Select(static chunk => chunk.Name.Split(' ')[0]);

    public void Dispose() => Run.Dispose();

    private static void Build(SceneBuilder s, CarTypeEnum[] sold)
    {
        var track = s.Object("Track").Add<ChunkTypeController>();
        track.finishChunk = s.Object("Finish").Add<ChunkFinish>();
        track.finishChunk.platforms = [s.Object("Platform", track.finishChunk.Object, new Vector3(30, 0, 0)).Transform];
        var kinds = Array.ConvertAll(Kinds, kind => AddKind(s, track.Object, kind.Name, kind.Best));
        track.ignoreChunkPairs.Add(new ChunkPair { chunk1 = kinds[0], chunk2 = kinds[1] });

        var race = s.Object("Race").Add<CarTypeController>();
        foreach (var type in Kinds.SelectMany(static kind => kind.Best))
            s.Object(type.ToString(), race.Object).Add<CarType>().carType = type;
        race.opponentParent = s.Object("Opponents").Transform;
        race.carParams = Array.ConvertAll(sold, static type => new CarTypeParams { carType = type, coinsPrice = 100 });
    }

    private static ChunkType AddKind(SceneBuilder s, SceneObject parent, string name, CarTypeEnum[] best)
    {
        var kind = s.Object(name, parent).Add<ChunkType>();
        kind.dontUseAsFirst = name == Air;
        kind.startAnchor = s.Object("Start", kind.Object).Transform;
        kind.endAnchor = s.Object("End", kind.Object, new Vector3(36, 0, 0)).Transform;
        kind.vehicleParams.Add(
            new VehicleChunkParams
            {
                carType = best[0],
                alternativeCarTypes = [.. best[1..]],
                speedMultiplier = 1,
                targetHeight = name == Air ? 2 : 0,
            }
        );
        if (name == Sea)
            kind.vehicleParams.Add(new VehicleChunkParams { carType = CarTypeEnum.Mustang, speedMultiplier = 0.25f, targetHeight = -2 });
        return kind;
    }
}
