/*
 * Checks which objects searches return and in which order, for whole scenes and for the part below
 * or above an object. The larger test builds a small tree with inactive and disabled parts and
 * compares the names found as one string. The other test covers numbers of siblings that share a
 * name.
 */
namespace Platform.Tests.Core;

public sealed class SearchTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    private sealed class Mark : Component;

    [Fact]
    public void Searches_find_disabled_components_and_on_request_inactive_objects()
    {
        SceneObject root = null!;
        _run.Load(s =>
        {
            root = s.Object("Root");
            root.Add<Mark>();
            // Deep is active itself but sits under an inactive parent, which hides it from
            // searches by default. Off has merely a disabled component, so it is found either way.
            var hidden = s.Object("Hidden", root);
            hidden.SetActive(false);
            s.Object("Deep", hidden).Add<Mark>();
            s.Object("Off", root).Add<Mark>().Enabled = false;
            s.Object("Last").Add<Mark>();
        });
        static string Names(IEnumerable<Mark> marks) => string.Join(" ", marks.Select(static mark => mark.Name));
        Assert.Equal("Root Off Last", Names(Search.All<Mark>()));
        Assert.Equal("Root Deep Off Last", Names(Search.All<Mark>(inactive: true)));
        Assert.Equal("Root Off", Names(root.AllBelow<Mark>()));
        Assert.Equal("Root Deep Off", Names(root.AllBelow<Mark>(inactive: true)));
        var deep = root.AllBelow<Mark>(inactive: true)[1];
        // Above starts with the object itself. Hidden has no Mark, so the search from there climbs
        // on to Root.
        Assert.Same(deep, deep.Above<Mark>());
        Assert.Equal("Root", deep.Transform.Parent!.Above<Mark>()!.Name);
        Assert.Null(Search.Named("Deep"));
        Assert.Null(Search.Named(""));
        // Results come in scene order, not in order of creation.
        new SceneObject("New", root).Add<Mark>();
        // Moves Root and its children behind Last, although Root was created first.
        root.Transform.SetAsLastSibling();
        Assert.Equal("Last Root Off New", Names(Search.All<Mark>()));
        Assert.Equal("Last", Search.First<Mark>()!.Name);
    }

    [Fact]
    public void Number_of_a_destroyed_object_is_not_given_to_a_sibling()
    {
        var parent = new SceneObject("Parent");
        var first = new SceneObject("Crate", parent);
        var second = new SceneObject("Crate", parent);
        EngineObject.Destroy(first);
        // The third Crate mustn't take over the number that became free, or it could be confused
        // with its sibling.
        Assert.NotEqual(second.StableNumber, new SceneObject("Crate", parent).StableNumber);
    }
}
