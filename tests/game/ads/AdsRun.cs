using Game.Tests.Flow;
using Palvane;
using Palvane.Utility;
using Zentrik.HyperCasual;

namespace Game.Tests.Ads;

/// <summary>A small main scene with all services. The test decides which advertisements there are.</summary>
internal sealed class AdsRun : IDisposable
{
    private readonly FlowRun _run;

    public AdsRun(
        string remoteValues = "",
        MultiProjectTypeEnum edition = MultiProjectTypeEnum.Morvalt,
        Action<SceneBuilder>? main = null,
        Action<ContentRegistry>? content = null)
    {
        _run = new FlowRun(
            edition,
            main,
            remoteValues: "_GAME_VERSION_ON_STORE = 99\n" + remoteValues,
            content: content,
            modules:
            [
                .. GameModules.All.Select(static module =>
                    module.Name == "CrossPromo" ? new ModuleTypes("CrossPromo", typeof(Promotions)) : module
                ),
            ]
        );
        NativeClasses.Register(IronSourceProvider.SdkClass, Mediation);
        _run.Start();
        // The ads are ready one frame after the first screen.
        Step();
    }

    public Mediation Mediation { get; } = new();

    public static Promotions Promotions => Core.GetService<Promotions>()!;

    public static QvPluginsBinding Binding => QvPluginsBinding.Instance!;

    public void Step(int frames = 1) => _run.Run.Step(frames);

    public void StepSeconds(double seconds) => Step((int)Math.Round(seconds * 60));

    public string[] Events(params string[] names) => _run.Events(names);

    /// <summary>Returns the arguments of all calls of one method that were sent to an outside service, such as analytics.</summary>
    public string[] Sent(string service, string method)
    {
        var start = $"outside.call object={service} method={method} arguments=";
        return
        [
            .. Events("outside.call")
                .Where(line => line.StartsWith(start, StringComparison.Ordinal))
                .Select(line => line[start.Length..].Trim('"')),
        ];
    }

    public void Forget() => _run.Lines.Clear();

    public void Dispose() => _run.Dispose();
}
