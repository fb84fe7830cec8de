using Palvane;
using Palvane.Engine;
using Palvane.FilteredLoggerConfigurator;
using Palvane.Utility;

namespace Framework.Tests;

public sealed class ReflectionUtilityTests : IDisposable
{
    private readonly FrameworkRun _run = new(modules: [.. FrameworkModules.All, new ModuleTypes("Tests", typeof(Current), typeof(Box<>))]);

    public void Dispose() => _run.Dispose();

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
    public void FindsTypesByName(string name, Type? type) => Assert.Equal(type, ReflectionUtility.GetTypeIncludingFormerNames(name));

    [Fact]
    public void LivingNameWinsOverFormerOne() =>
        Assert.True(ReflectionUtility.GetTypeIncludingFormerNames("Palvane.Engine.BehaviourHost")!.IsInterface);

    [Theory]
    [InlineData(typeof(Box<Dictionary<int, Current[]>>))]
    [InlineData(typeof(SmartProperty<string>))]
    [InlineData(typeof(BehaviourHostService))]
    public void FindsWhatItNamed(Type type) =>
        Assert.Equal(type, ReflectionUtility.GetTypeIncludingFormerNames(ReflectionUtility.GetStrippedTypeName(type)));

    [Fact]
    public void HugeNamesAreNoDanger() =>
        Assert.Null(ReflectionUtility.GetTypeIncludingFormerNames("A`1" + new string('[', 100_000) + new string(']', 100_000)));

    [Fact]
    public void ListsInheritingTypesInTheirOrder()
    {
        var concrete = ReflectionUtility.GetInheritingTypes(typeof(ICoreService)).ToList();

        Assert.All(concrete, static type => Assert.False(type.IsAbstract));
        Assert.True(concrete.IndexOf(typeof(ActivityService)) < concrete.IndexOf(typeof(LoggerConfiguratorService)));
        Assert.Contains(typeof(IStateService), ReflectionUtility.GetInheritingTypes(typeof(ICoreService), true, true));
        Assert.DoesNotContain(typeof(ICoreService), ReflectionUtility.GetInheritingTypes(typeof(ICoreService), true, true));
        Assert.True(ReflectionUtility.InheritsOrImplements(typeof(Palvane.Serialization.Json.JsonProperty), typeof(SmartProperty<>)));
    }

    [FormerlyKnownAs("Old.Current")]
    public class Current;

    [FormerlyKnownAs("Old.Box, Tests")]
    public class Box<T>
    {
        public T? Content;
    }
}
