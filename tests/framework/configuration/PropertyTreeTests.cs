/*
 * Checks PropertyTree on its own: merging one tree into another, change events, access by paths
 * with slashes, and the refusal of duplicate names. Trees are read from JSON and written back, so
 * a whole result can be compared as one string. The constructor clears the log lines of the start,
 * so a test sees only its own.
 */
using Palvane;

namespace Framework.Tests.Configuration;

using Json = Palvane.Json;

public sealed class PropertyTreeTests : IDisposable
{
    private readonly FrameworkRun _run = new();

    public PropertyTreeTests() => _run.Lines.Clear();

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// A null, also as text, replaces an object, but a plain value such as 5 does not. An object
    /// does replace a plain value. Lists merge by index, and a number patched with the text "2" is
    /// still written as a number.
    /// </summary>
    [Theory]
    [InlineData("""{"a":{"b":"0","c":"2"}}""", """{"a":{"b":"1"}}""", """{"a":{"b":"1","c":"2"}}""")]
    [InlineData("""{"a":{"b":"1"}}""", """{"a":"null"}""", """{"a":"null"}""")]
    [InlineData("""{"a":{"b":"1"}}""", """{"a":null}""", """{"a":null}""")]
    [InlineData("""{"a":{"b":"1"}}""", """{"a":"5"}""", """{"a":{"b":"1"}}""")]
    [InlineData("""{"a":"x","z":1}""", """{"a":{"b":"1"}}""", """{"z":1,"a":{"b":"1"}}""")]
    [InlineData("""{"a":[1,2,3]}""", """{"a":[7]}""", """{"a":[7,2,3]}""")]
    [InlineData("""{"a":1}""", """{"a":"2","b":true}""", """{"a":2,"b":true}""")]
    public void Trees_are_merged(string tree, string patch, string merged)
    {
        var result = Json.GetPropertyTreeFromJson(tree);
        result.Update(Json.GetPropertyTreeFromJson(patch));

        Assert.Equal(merged, Json.GetJsonFromPropertyTree(result));
    }

    [Fact]
    public void Merge_reports_each_change_after_it_is_complete()
    {
        var tree = Json.GetPropertyTreeFromJson("""{"a":"0","b":"0","c":"0"}""");
        List<string> heard = [];
        // Reads b inside the listener for a: b=1 shows that events wait until the whole merge is
        // done.
        tree.GetProperty("a")!.ValueChangedFrom += (now, before) => heard.Add($"a {before}>{now} b={tree.GetProperty("b")!.Value}");
        tree.GetProperty("c")!.ValueChanged += _ => heard.Add("c");
        tree.ObjectChanged += () => heard.Add("tree");

        tree.Update(Json.GetPropertyTreeFromJson("""{"a":"1","b":"1","c":"0","d":"1"}"""));
        // Even an empty patch raises ObjectChanged, hence the second tree entry; c is missing
        // because its value stayed the same.
        tree.Update(new PropertyTree());

        Assert.Equal(["a 0>1 b=1", "tree", "tree"], heard);
    }

    [Fact]
    public void Members_are_found_and_created_by_path()
    {
        var tree = new PropertyTree();
        var made = tree.GetProperty("a/b/c", "1");
        made.Value = "2";

        Assert.Same(made, tree.GetProperty("a/b/c"));
        Assert.Equal("""{"a":{"b":{"c":"2"}}}""", Json.GetJsonFromPropertyTree(tree));
        Assert.True(tree.ContainsPropertyKey("a/b/c"));
        Assert.True(tree.ContainsPropertyTreeKey("a/b"));
        Assert.False(tree.ContainsKey("a/x/c"));
        Assert.Null(tree.GetPropertyTree("a/x"));
        Assert.Empty(_run.Lines);
        // A missing last part is silent, as with a/x above, but a missing parent is logged.
        Assert.Null(tree.GetPropertyTree("x/b"));
        Assert.Equal([(LogLevel.Warning, "Requested path x/b cannot be resolved in property tree ")], _run.Lines);

        // AddProperty takes the name literally. GetProperty still finds it, while
        // ContainsPropertyKey treats the slash as a path and does not.
        tree.AddProperty("x/y", "3");
        Assert.Equal("3", tree.GetProperty("x/y")!.Value);
        Assert.False(tree.ContainsPropertyKey("x/y"));
    }

    [Fact]
    public void Second_member_of_the_same_name_is_refused()
    {
        // Properties and trees share one set of names, so each kind blocks the other.
        var tree = Json.GetPropertyTreeFromJson("""{"k":{},"p":1}""");

        Assert.StartsWith(
            "A property with the same key 'k' already exists",
            Assert.Throws<ArgumentException>(() => tree.AddProperty("k", "1")).Message
        );
        Assert.StartsWith(
            "A property tree with the same key 'p' already exists",
            Assert.Throws<ArgumentException>(() => tree.AddPropertyTree("p", new PropertyTree())).Message);
    }
}
