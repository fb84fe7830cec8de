/*
 * Checks how Core starts and stops its services: order, failures, threads, configuration and
 * notifications. Each test makes a FrameworkRun, which starts Core unless told or configured
 * otherwise, and then reads Core's static members. The small services at the end each fail, wait
 * or succeed in one way. Add lists them after the framework's own modules, and two tests put Plain
 * last to see whether the start got past the service before it.
 */
using Palvane;
using Palvane.Engine;
using Palvane.Initialization;
using Palvane.Utility;

namespace Framework.Tests.Registry;

public class CoreTests
{
    [Fact]
    public void Started_services_are_available_from_the_core()
    {
        using var run = new FrameworkRun();

        Assert.True(Core.IsInitialized);
        Assert.Equal((LogLevel.Info, "'Core' initialization finished with success."), run.Lines[^1]);
        Assert.NotNull(Core.BehaviourHost);
        Assert.Same(Core.Localization, Core.Locale);
        // The chain gives null just when each of these services is missing.
        Assert.Null(Core.Data ?? Core.States ?? Core.UI ?? Core.Audio ?? Core.Adverts ?? (object?)Core.Plugins);
        Assert.Same(Core.Activity, Core.GetService<IActivityService>());
        Assert.Null(Core.GetService<Failing>());

        Core.Initialize(static _ => Assert.Fail("A second start tells nobody."));
    }

    [Fact]
    public void Start_fails_before_the_program_has_listed_its_types()
    {
        using var run = new FrameworkRun(start: false);
        FrameworkStart.Reset();
        var hooks = new StartHooks();
        FrameworkStart.AddTo(hooks, FrameworkModules.All);

        // AddTo merely registers hooks. Until those of ProgramLoaded have run, reading a service
        // throws instead of returning null.
        Assert.Throws<InvalidOperationException>(static () => Core.Localization);

        hooks.ProgramLoaded.ForEach(static hook => hook());
        Assert.NotNull(Core.Localization);
    }

    [Fact]
    public void Services_wait_for_a_manual_start_if_so_configured()
    {
        using var run = new FrameworkRun("""{"servicesFacade":{"initializeCoreAutomatically":false}}""");
        Assert.NotNull(Core.Config);
        Assert.Null(Core.GetService<ICoreService>());

        List<string> told = [];
        Core.WillInitialize += () => told.Add("will");
        // This handler throws before the next one is reached, so handlers have to be called one by
        // one: a plain delegate call would stop here and lose "succeeded".
        Core.InitializationSucceeded += () => throw new InvalidOperationException("one of many");
        Core.InitializationSucceeded += () => told.Add("succeeded");
        Core.Initialize(result => told.Add(result.ToString()));

        Assert.Equal(["will", "succeeded", "True"], told);
        Assert.True(Core.IsInitialized);
    }

    [Theory]
    [InlineData(typeof(Failing), true)]
    [InlineData(typeof(Throwing), true)]
    [InlineData(typeof(ThrowingWhenMade), true)]
    [InlineData(typeof(ImportantFailing), false)]
    public void Failed_service_stops_the_start_only_if_it_asks_for_that(Type service, bool succeeds)
    {
        using var run = new FrameworkRun(modules: Add(service, typeof(Plain)));

        Assert.Equal(succeeds, Core.IsInitialized);
        Assert.False(Core.IsInitializing);
        // Plain is listed after the failing service, so it shows whether the start went on. It
        // exists even when the start stopped, since it is created before its turn to initialise.
        Assert.Equal(succeeds, Core.GetService<Plain>()!.IsInitialized);
        Assert.Equal(
            !succeeds,
            run.Errors.Contains($"Core initialization failed. Service that failed to initialize is '{service.FullName}'")
        );
    }

    [Fact]
    public void Configuration_can_make_a_service_optional()
    {
        // The attribute on ImportantFailing asks to stop the start; the configuration overrules it
        // by full type name.
        var config = $$$"""{"servicesFacade":{"ignoredInitializationFailureTypes":["{{{typeof(ImportantFailing).FullName}}}"]}}""";
        using var run = new FrameworkRun(config, Add(typeof(ImportantFailing)));

        Assert.True(Core.IsInitialized);
    }

    [Fact]
    public void Next_service_waits_for_the_previous_one()
    {
        using var run = new FrameworkRun(modules: Add(typeof(Slow), typeof(Plain)));
        Assert.True(Core.IsInitializing);
        Assert.False(Core.GetService<Plain>()!.IsInitialized);

        // The service reports from another thread, and the start continues on the main one.
        var thread = new Thread(() => Core.GetService<Slow>()!.Done!(true));
        thread.Start();
        thread.Join();
        // Join makes sure that Done has been called, so Plain still not being started proves that
        // the result waits for the next step.
        Assert.False(Core.GetService<Plain>()!.IsInitialized);
        run.Step();

        Assert.Equal(Environment.CurrentManagedThreadId, Core.GetService<Plain>()!.StartedOn);
        Assert.True(Core.IsInitialized);
    }

    [Fact]
    public void Configured_types_must_fit()
    {
        using var run = new FrameworkRun(
            """
            {"servicesFacade":{"remoteConfigHandlerTypeName":"Palvane.ActivityService","servicesConfig":{
            "inputServiceType":"Palvane.ActivityService","assetsServiceType":"No.Such"}}}
            """);

        // A type without the wanted interface and a name that is not found leave null and a logged
        // error; the start does not throw.
        Assert.Null(Core.RemoteConfigHandler);
        Assert.Null(Core.Input);
        Assert.Null(Core.Assets);
        Assert.Contains(
            run.Errors,
            static text => text.StartsWith("The reflected type No.Such was not found in Assembly.", StringComparison.Ordinal)
        );
        Assert.Contains(
            run.Errors,
            static text => text.Contains("'Palvane.ActivityService' is not an implementation of 'Palvane.IInputService'.")
        );
    }

    [Fact]
    public void Failed_remote_configuration_does_not_block_the_services()
    {
        // The handler throws and never calls back, so a start that waited for its callback would
        // hang.
        var config =
            $$$"""{"servicesFacade":{"waitForRemoteConfig":true,"remoteConfigHandlerTypeName":"{{{typeof(FailingHandler).FullName}}}"}}""";
        using var run = new FrameworkRun(config, Add(typeof(FailingHandler)));

        Assert.True(Core.IsInitialized);
    }

    [Fact]
    public void Services_stop_in_reverse_order_and_can_start_again()
    {
        using var run = new FrameworkRun();
        var first = Core.BehaviourHost;
        var started = Names("Initialize service of type");
        List<string> told = [];
        Core.WillDeinitialize += () => told.Add("will");
        Core.Deinitialized += () => told.Add("done");

        Core.ShutDown(clearServiceInstances: false, () => told.Add("callback"));
        Assert.Equal(["will", "done", "callback"], told);
        // AsEnumerable is needed because List has a Reverse of its own that works in place and
        // returns nothing.
        Assert.Equal(started.AsEnumerable().Reverse(), Names("Deinitialize service of type"));
        // With clearServiceInstances false the old instances stay readable until the next start
        // replaces them. The plain Deinitialize below drops them.
        Assert.Same(first, Core.BehaviourHost);

        Core.Initialize();
        Assert.True(Core.IsInitialized);
        Assert.NotSame(first, Core.BehaviourHost);

        Core.Deinitialize();
        Assert.Null(Core.BehaviourHost);

        // Log lines name the service between single quotes, so the second piece of the split is
        // its type.
        List<string> Names(string start) =>
            [
                .. run
                    .Lines.Where(line => line.Text.StartsWith(start, StringComparison.Ordinal))
                    .Select(static line => line.Text.Split('\'')[1]),
            ];
    }

    /// <summary>
    /// The order of params matters: the tests rely on the first type being started before the
    /// second.
    /// </summary>
    private static List<ModuleTypes> Add(params Type[] types) => [.. FrameworkModules.All, new ModuleTypes("Tests", types)];

    public class FailingHandler : IRemoteConfigHandler
    {
        /// <summary>
        /// Says that the start may wait for this handler, so that its failure is met on the waiting
        /// path.
        /// </summary>
        public bool IsAwaitable => true;

        public void Initialize(Action? configDownloadedCallback) => throw new InvalidOperationException("no key");

        public void Deinitialize(Action? callback) => callback?.Invoke();
    }

    public class Plain : CoreService
    {
        public int StartedOn { get; private set; }

        protected override void Initialize() => StartedOn = Environment.CurrentManagedThreadId;

        protected override void Deinitialize()
        {
        }
    }

    /// <summary>
    /// Keeps the callback without calling it, so the start stands still until a test invokes Done.
    /// </summary>
    public class Slow : AsyncCoreService
    {
        public Action<bool>? Done { get; private set; }

        protected override void Initialize(Action<bool> callback) => Done = callback;

        protected override void Deinitialize(Action callback) => callback();
    }

    public class Failing : AsyncCoreService
    {
        protected override void Initialize(Action<bool> callback) => callback(false);

        protected override void Deinitialize(Action callback) => callback();
    }

    /// <summary>
    /// Fails like its base; the attribute alone makes that stop the start.
    /// </summary>
    [ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
    public class ImportantFailing : Failing;

    public class Throwing : Failing
    {
        protected override void Initialize(Action<bool> callback) => throw new InvalidOperationException("no start");
    }

    /// <summary>
    /// Fails before there is an instance to initialise, unlike Throwing.
    /// </summary>
    public class ThrowingWhenMade : Failing
    {
        public ThrowingWhenMade() => throw new InvalidOperationException("no instance");
    }
}
