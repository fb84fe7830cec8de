using Game.Tests.Flow;
using Zentrik.HyperCasual;

namespace Game.Tests.Ads;

/// <summary>The small main scene with all services, whose advertisements come from the test.</summary>
internal sealed class AdsRun : IDisposable
{
    private readonly FlowRun _run;

    public AdsRun(string remoteValues = "", MultiProjectTypeEnum edition = MultiProjectTypeEnum.Morvalt, Action<SceneBuilder>? main = null)
    {
        _run = new FlowRun(edition, main, remoteValues: "_GAME_VERSION_ON_STORE = 99\n" + remoteValues);
        NativeClasses.Register(IronSourceProvider.SdkClass, Mediation);
        _run.Start();
    }

    public Mediation Mediation { get; } = new();

    public static QvPluginsBinding Binding => QvPluginsBinding.Instance!;

    public void Step(int frames = 1) => _run.Run.Step(frames);

    public void StepSeconds(double seconds) => Step((int)Math.Round(seconds * 60));

    public string[] Events(params string[] names) => _run.Events(names);

    public void Dispose() => _run.Dispose();
}
