/*
 * Checks the order in which CoreServiceDiscovery starts services and the errors it reports for
 * unmet or cyclic dependencies. A test names nested service classes in a space-separated string;
 * GetOrder looks the types up by reflection, registers them as a module and returns the start
 * order as names. The attributes on the nested classes declare the dependencies under test, so a
 * renamed class needs its strings changed too. Error texts are read from the FrameworkRun, which
 * is created without being started.
 */
using Palvane;
using Palvane.Initialization;
using Palvane.Utility;

namespace Framework.Tests.Registry;

public sealed class ServiceOrderTests : IDisposable
{
    private readonly FrameworkRun _run = new(start: false);

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// "AfterFree Keyed" keeps its order although nothing implements IFree: InitializeAfterServices
    /// only sorts, while RequiredServices also demands an implementation.
    /// </summary>
    [Theory]
    [InlineData("LastOfAll Free Keyed", "Keyed LastOfAll Free")]
    [InlineData("AfterFree Free Keyed", "Free AfterFree Keyed")]
    [InlineData("AfterFree Keyed", "AfterFree Keyed")]
    [InlineData("NeedsFree Free Keyed", "Free NeedsFree Keyed")]
    [InlineData("AfterAlias Free Keyed", "Keyed AfterAlias Free")]
    [InlineData("AfterByLegacyDeclaration Free Keyed", "Free AfterByLegacyDeclaration Keyed")]
    public void Dependencies_start_first(string services, string order) => Assert.Equal(order, GetOrder(services, out _));

    [Theory]
    [InlineData("NeedsFree Keyed", "\nMissing required services: 'Framework.Tests.Registry.ServiceOrderTests+IFree'.\n")]
    [InlineData(
        "NeedsFree Free AnotherFree Keyed",
        "\nRedundant implementations found of required service types:\n'Framework.Tests.Registry.ServiceOrderTests+IFree': 'Framework.Tests.Registry.ServiceOrderTests+Free', 'Framework.Tests.Registry.ServiceOrderTests+AnotherFree', \n"
    )]
    [InlineData("NeedsAndFollowsFree Free Keyed", "\nRedundant implementations found")]
    public void Unmet_requirements_are_reported(string services, string text)
    {
        GetOrder(services, out var failed);

        Assert.True(failed);
        // Single also fails the test if a second error was logged.
        Assert.Contains(text, _run.Errors.Single());
        Assert.StartsWith(
            "Cannot Initialize Core. Services required by 'Framework.Tests.Registry.ServiceOrderTests+",
            _run.Errors.Single()
        );
    }

    /// <summary>
    /// A cycle throws out of GetStartOrder, unlike an unmet requirement, which sets HasFailed and
    /// logs an error.
    /// </summary>
    [Fact]
    public void Cyclic_dependencies_are_refused()
    {
        var error = Assert.Throws<InvalidOperationException>(() => GetOrder("CircleA CircleB", out _));

        Assert.StartsWith(
            "Core initialization failed. Cyclic dependency between services found. Details can be found in inner exception:\n'",
            error.Message
        );
        Assert.Contains(
            "Cyclic dependency found on item 'Framework.Tests.Registry.ServiceOrderTests+CircleA - TypeCoreServiceInitializer'",
            error.Message
        );
    }

    private static string GetOrder(string services, out bool failed)
    {
        // GetNestedType finds public types only, so the service classes must stay public. A
        // misspelled name gives null.
        var types = services.Split(' ').Select(static name => typeof(ServiceOrderTests).GetNestedType(name)!);
        ReflectionUtility.SetModules([new ModuleTypes("Tests", [typeof(IKeyed), typeof(IFree), typeof(CircleA), .. types])]);
        // Without this second call CircleA would take part in the other tests too, and their
        // expected orders don't contain it.
        if (!services.Contains("Circle"))
            ReflectionUtility.SetModules([new ModuleTypes("Tests", [typeof(IKeyed), typeof(IFree), .. types])]);
        var discovery = new CoreServiceDiscovery(null);
        var order = discovery.GetStartOrder();
        failed = discovery.HasFailed;
        return string.Join(' ', order.Select(static entry => entry.ServiceType!.Name));
    }

    [ServiceTypeKey("services/keyed", "Framework.Tests.Registry.ServiceOrderTests+Keyed")]
    public interface IKeyed : ICoreService;

    /// <summary>
    /// No class implements this interface and GetOrder doesn't register it. AfterAlias names it by
    /// string and still has to start after Keyed, which implements the base interface.
    /// </summary>
    [Obsolete("An old name.")]
    public interface IOldKeyed : IKeyed;

    [ServiceIdentifyingType]
    public interface IFree : ICoreService;

    public abstract class Service : CoreService
    {
        protected override void Initialize()
        {
        }

        protected override void Deinitialize()
        {
        }
    }

    [RequiredServices]
    public class Keyed : Service, IKeyed;

    [RequiredServices]
    public class Free : Service, IFree;

    [RequiredServices]
    public class AnotherFree : Service, IFree;

    /// <summary>
    /// Has no attributes, yet has to start after Keyed. It doesn't wait for Free, despite its name.
    /// </summary>
    public class LastOfAll : Service;

    [InitializeAfterServices(typeof(IFree))]
    public class AfterFree : Service;

    [RequiredServices(typeof(IFree))]
    public class NeedsFree : Service;

    /// <summary>
    /// Naming IFree in both attributes yields the redundancy message even when Free is the only
    /// implementation.
    /// </summary>
    [InitializeAfterServices(typeof(IFree))]
    [RequiredServices(typeof(IFree))]
    public class NeedsAndFollowsFree : Service;

    [InitializeAfterServices("Framework.Tests.Registry.ServiceOrderTests+IOldKeyed")]
    public class AfterAlias : Service;

    [InitializeAfterModules(typeof(IFree))]
    public class AfterByLegacyDeclaration : Service;

    [InitializeAfterServices(typeof(CircleB))]
    public class CircleA : Service;

    [InitializeAfterServices(typeof(CircleA))]
    public class CircleB : Service;
}
