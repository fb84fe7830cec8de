/*
 * Checks how ReflectionUtility turns written type names into types, including names a type had
 * before, and how it lists the types that inherit from another. Each case runs inside a
 * FrameworkRun started with the standard modules plus one named Tests, so that lookups can reach
 * Current and Box<> by the old names in their attributes.
 */
using Palvane;
using Palvane.Engine;
using Palvane.FilteredLoggerConfigurator;
using Palvane.Utility;

namespace Framework.Tests;

public sealed class ReflectionUtilityTests : IDisposable
{
    private readonly FrameworkRun _run = new(modules: [.. FrameworkModules.All, new ModuleTypes("Tests", typeof(Current), typeof(Box<>))]);

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// An assembly part limits the search: Palvane.ActivityService alone is found, but gives null
    /// with LoggerConfigurator behind the comma. Former names also work inside arrays and generic
    /// arguments.
    /// </summary>
    [Theory]
    [InlineData("Palvane.ActivityService", typeof(ActivityService))]
    [InlineData("FilteredLoggerConfigurator.LoggerConfigurator", typeof(LoggerConfiguratorService))]
    [InlineData(
        "Palvane.FilteredLoggerConfigurator.LoggerConfiguratorService, LoggerConfigurator, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null",
        typeof(LoggerConfiguratorService)
    )]
    [InlineData("Old.Current", typeof(Current))]
    [InlineData("Old.Current[]", typeof(Current[]))]
    [InlineData("Old.Box`1[[System.Int32]], Tests", typeof(Box<int>))]
    [InlineData("System.Collections.Generic.List`1[[Old.Current]], System.Private.CoreLib", typeof(List<Current>))]
    [InlineData("System.Int32", typeof(int))]
    [InlineData("Palvane.ActivityService, LoggerConfigurator", null)]
    [InlineData("No.Such", null)]
    [InlineData("", null)]
    public void Types_are_found_by_name(string name, Type? type) => Assert.Equal(type, ReflectionUtility.GetTypeIncludingFormerNames(name));

    [Fact]
    public void Current_type_name_wins_over_a_former_one() =>
        Assert.True(ReflectionUtility.GetTypeIncludingFormerNames("Palvane.Engine.BehaviourHost")!.IsInterface);

    [Theory]
    [InlineData(typeof(Box<Dictionary<int, Current[]>>))]
    [InlineData(typeof(SmartProperty<string>))]
    [InlineData(typeof(BehaviourHostService))]
    public void Type_is_found_by_the_name_written_for_it(Type type) =>
        Assert.Equal(type, ReflectionUtility.GetTypeIncludingFormerNames(ReflectionUtility.GetStrippedTypeName(type)));

    /// <summary>
    /// A parser that recursed once per bracket could overflow the stack here, which ends the whole
    /// process rather than failing one test.
    /// </summary>
    [Fact]
    public void Huge_type_names_are_handled_safely() =>
        Assert.Null(ReflectionUtility.GetTypeIncludingFormerNames("A`1" + new string('[', 100_000) + new string(']', 100_000)));

    [Fact]
    public void Inheriting_types_are_listed_in_a_fixed_order()
    {
        var concrete = ReflectionUtility.GetInheritingTypes(typeof(ICoreService)).ToList();

        Assert.All(concrete, static type => Assert.False(type.IsAbstract));
        Assert.True(concrete.IndexOf(typeof(ActivityService)) < concrete.IndexOf(typeof(LoggerConfiguratorService)));
        Assert.Contains(typeof(IStateService), ReflectionUtility.GetInheritingTypes(typeof(ICoreService), true, true));
        Assert.DoesNotContain(typeof(ICoreService), ReflectionUtility.GetInheritingTypes(typeof(ICoreService), true, true));
        // The base is an open generic type, so the check must match a type that inherits from some
        // closed form of it.
        Assert.True(ReflectionUtility.InheritsOrImplements(typeof(Palvane.Serialization.Json.JsonProperty), typeof(SmartProperty<>)));
    }

    [FormerlyKnownAs("Old.Current")]
    public class Current;

    /// <summary>
    /// Written without the `1 that lookups use; the part behind the comma is the module name given
    /// to the run.
    /// </summary>
    [FormerlyKnownAs("Old.Box, Tests")]
    public class Box<T>
    {
        public T? Content;
    }
}
