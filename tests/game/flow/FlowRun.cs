using System.Text;
using Game.Tests.Sdk;
using Palvane.Attribution;
using Palvane.Engine;
using Palvane.Firebase;
using Palvane.Utility;
using Zentrik.HyperCasual.StandIns;

namespace Game.Tests.Flow;

/// <summary>A run with a small main scene: the managers, all screens and two levels. Static fields are reset as in a new process.</summary>
internal sealed class FlowRun : IDisposable
{
    // Configures what the tests need: the class that reads values from the server, and the player's consent, without which nothing is sent
    // to other services.
    private static readonly byte[] RemoteConfig = Encoding.UTF8.GetBytes(
        $$"""
        {"servicesFacade":{"initializeCoreAutomatically":true,"remoteConfigHandlerTypeName":"Palvane.Firebase.FirebaseRemoteConfigHandler"},
        {{SdkRun.Consent}}}
        """);

    private readonly GameRun _run;

    public FlowRun(
        MultiProjectTypeEnum edition = MultiProjectTypeEnum.Morvalt,
        Action<SceneBuilder>? main = null,
        Action<LevelSelectController>? levels = null,
        string? data = null,
        string? remoteValues = null,
        Action<ContentRegistry>? content = null,
        IReadOnlyList<ModuleTypes>? modules = null)
    {
        var hooks = new StartHooks();
        if (remoteValues is not null)
        {
            OutsideServices.Register(QvPluginsBinding.RemoteValuesPath);
            FrameworkStart.AddTo(hooks, modules ?? GameModules.All);
        }
        _run = FreshRun.Start(new RunOptions
        {
            DataFolder = data,
            Events = Lines.Add,
            Hooks = hooks,
            Content = [Register, .. content is null ? Array.Empty<Action<ContentRegistry>>() : [content]],
        });

        void Register(ContentRegistry c)
        {
            c.Asset("MultiProjectTypeConfig", () => DataAsset.Create<MultiProjectTypeConfig>(a => a.projectType = edition));
            if (remoteValues is not null)
            {
                c.Text(QvPluginsBinding.RemoteValuesPath, () => Encoding.UTF8.GetBytes(remoteValues));
                c.Text("Core/config", static () => RemoteConfig);
            }
            c.Scene("Main", s => BuildMain(s, levels, main));
            c.Scene("LevelA", static s => s.Object("Ground"));
            c.Scene("LevelB", static s => s.Object("Ground"));
        }
    }

    public List<string> Lines { get; } = [];

    public GameRun Run => _run;

    public static GameManager Game => GameManager.Instance!;

    public static LevelSelectController Levels => LevelSelectController.Instance!;

    public static BoardManager Boards => BoardManager.Instance!;

    /// <summary>Loads the main scene and waits until the first screen is shown.</summary>
    public FlowRun Start()
    {
        _run.Load("Main");
        return WaitUntilInited();
    }

    public FlowRun WaitUntilInited()
    {
        Assert.True(_run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        return this;
    }

    /// <summary>Event lines without frame and time, optionally only those with the given names.</summary>
    public string[] Events(params string[] names) => [.. Lines
        .Select(static line => line.Split(' ', 3)[2])
        .Where(line => names.Length == 0 || names.Contains(line.Split(' ')[0]))];

    public void Dispose()
    {
        _run.Dispose();
        FrameworkStart.Reset();
        GameManager.inGameplay = GameManager.wasInGameplay = GameManager.win = false;
    }

    private static void BuildMain(SceneBuilder s, Action<LevelSelectController>? levels, Action<SceneBuilder>? main)
    {
        s.Object("Reporter").Add<EventReporter>();
        s.Object("GameManager").Add<GameManager>();
        var boards = s.Object("Boards").Add<BoardManager>();
        boards.boards = new BoardAnim[14];
        for (var i = 0; i < boards.boards.Length; i++)
            boards.boards[i] = s.Object(((Board)i).ToString(), boards.Object).Add<BoardAnim>();
        var controller = s.Object("Levels").Add<LevelSelectController>();
        controller.levelParameters =
        [
            new() { sceneName = "LevelA", prefsID = 10 },
            new() { sceneName = "LevelB", prefsID = 20 },
            new() { sceneName = "LevelA", prefsID = 30, levelVersion = 1 },
        ];
        controller.liveOpsSceneParameters = new() { sceneName = "LevelB", prefsID = 99, progressBarScale = 2 };
        levels?.Invoke(controller);
        s.Object("Ads").Add<QvPluginsBinding>();
        main?.Invoke(s);
    }
}
