/*
 * Checks how Config turns parts of its document into ConfigNode objects and how patches reach
 * objects already handed out. A test reads a document, requests a node by key and type, which
 * creates and keeps it, and then passes a patch tree to Config.Update. The update changes the
 * document and also writes into the fields of the live node, unless the node refuses that.
 */
using Palvane;
using Palvane.Config;
using Palvane.Serialization.Json;

namespace Framework.Tests.Configuration;

using Json = Palvane.Json;

public sealed class ConfigTests : IDisposable
{
    private readonly FrameworkRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Each_key_always_returns_the_same_node()
    {
        var config = Read("""{"node":{"number":5}}""");
        _run.Lines.Clear();

        var node = config.GetDeserializedPropertyTree<Node>("node")!;
        Assert.Equal(5, node.number);
        Assert.Same(node, config.GetDeserializedPropertyTree<Node>("node"));
        Assert.Empty(_run.Lines);

        // The key is already held by a Node. Asking for another type yields an object of that type
        // and a message, not a failed cast.
        Assert.IsType<Palvane.Input.InputConfig>(config.GetDeserializedPropertyTree<Palvane.Input.InputConfig>("node"));
        Assert.StartsWith("Requested property tree as type 'Palvane.Input.InputConfig' is incompatible", _run.Lines.Single().Text);

        _run.Lines.Clear();
        // A missing key gives a node with its initial field values, here number = 1. It is kept as
        // well, so the message appears once for two requests.
        var standard = config.GetDeserializedPropertyTree<Node>("missing")!;
        Assert.Equal(1, standard.number);
        Assert.Same(standard, config.GetDeserializedPropertyTree<Node>("missing"));
        Assert.Equal([(LogLevel.Info, "Could not find property tree data under missing. Defaulting values!")], _run.Lines);

        // A destroyed node must not be handed out again, so the next request builds a new one.
        EngineObject.Destroy(node);
        Assert.NotSame(node, config.GetDeserializedPropertyTree<Node>("node"));
    }

    [Fact]
    public void Patch_updates_the_fields_of_nodes_in_use()
    {
        var config = Read(
            """{"node":{"number":1,"text":"a","list":[1,2,3],"array":[1,2],"byName":{"x":1},"plain":{"inner":1},"pair":{"left":1},"aliased":1}}"""
        );
        var node = config.GetDeserializedPropertyTree<Node>("node")!;
        var list = node.list;
        var plain = node.plain;
        var updates = 0;
        node.UpdatedExternally += () => updates++;
        _run.Lines.Clear();

        config.Update(Json.GetPropertyTreeFromJson(
            """
            {"node":{"number":7,"text":"NULL","list":{"0":9,"4":5},"array":{"0":9,"4":5},"byName":{"x":2,"y":3},"plain":{"inner":2},
            "pair":{"left":2},"made":{"inner":3},"aliased":4,"nothing":1}}
            """));

        Assert.Equal((7, null, 2, 1, 3, 4), (node.number, node.text, node.plain!.inner, node.pair.left, node.made!.inner, node.renamed));
        // The same list and Plain objects are changed in place, so code that holds references to
        // them sees the patch.
        Assert.Same(list, node.list);
        Assert.Same(plain, node.plain);
        // Patches address elements by index. Setting 0 and 4 in [1,2,3] fills index 3 with 0. The
        // array cannot grow, so it stays whole, even at index 0, which would fit.
        Assert.Equal([9, 2, 3, 0, 5], node.list);
        Assert.Equal([1, 2], node.array);
        // Only keys already present are updated: x becomes 2, and y is left out without an error.
        Assert.Equal(new Dictionary<string, int> { ["x"] = 2 }, node.byName);
        // The event comes once per patch, not once per field.
        Assert.Equal(1, updates);
        Assert.Equal(
            [
                "Dynamic expansion of arrays is not supported through reflection. Array will not be updated!",
                "Could not find field `nothing` for object of type <Framework.Tests.Configuration.ConfigTests+Node>",
            ],
            _run.Errors);

        // A JSON null resets the number to the default of its type, 0, and not to the initial 1.
        config.Update(Json.GetPropertyTreeFromJson("""{"node":{"number":null}}"""));
        Assert.Equal(0, node.number);
    }

    [Fact]
    public void Patch_cannot_change_the_inside_of_a_string()
    {
        var config = Read("""{"node":{"text":"whole","number":1}}""");
        var node = config.GetDeserializedPropertyTree<Node>("node")!;

        // _stringLength is a private field of .NET strings. Descending into the string would alter
        // an object that other code may share, so that entry is ignored while number still
        // changes.
        config.Update(Json.GetPropertyTreeFromJson("""{"node":{"text":{"_stringLength":2},"number":2}}"""));

        Assert.Equal(("whole", 2), (node.text, node.number));
    }

    /// <summary>
    /// A negative index, a key that is no number, and an index that would need about two billion
    /// filler elements. Each logs one error and leaves the list alone, but the rest of the patch
    /// applies.
    /// </summary>
    [Theory]
    [InlineData("""{"-1":5}""")]
    [InlineData("""{"x":5}""")]
    [InlineData("""{"2000000000":5}""")]
    public void Patch_cannot_grow_a_list_without_limit(string patch)
    {
        var config = Read("""{"node":{"list":[1]}}""");
        var node = config.GetDeserializedPropertyTree<Node>("node")!;
        _run.Lines.Clear();

        config.Update(Json.GetPropertyTreeFromJson($$$"""{"node":{"list":{{{patch}}},"number":3}}"""));

        Assert.Equal([1], node.list);
        Assert.Equal(3, node.number);
        Assert.Single(_run.Errors);
    }

    [Fact]
    public void Node_can_refuse_patches()
    {
        var config = Read("""{"node":{"number":1}}""");
        var node = config.GetDeserializedPropertyTree<StubbornNode>("node")!;

        config.Update(Json.GetPropertyTreeFromJson("""{"node":{"number":2}}"""));

        Assert.Equal(1, node.number);
        // The document takes the patch even though the node keeps its old value.
        Assert.Equal("2", config.GetProperty("node/number")!.Value);
    }

    private static Config Read(string text) => new(Json.GetPropertyTreeFromJson(text));

    public class Plain
    {
        public int inner;
    }

    /// <summary>
    /// As a struct it is boxed by reflection, so a changed copy has to be written back into the
    /// field.
    /// </summary>
    public struct Pair
    {
        public int left;
    }

    public class Node : ConfigNode
    {
        public int number = 1;
        public string? text = "";
        public List<int> list = [];
        public int[] array = [];
        public Dictionary<string, int> byName = [];
        public Plain? plain;
        public Plain? made;
        public Pair pair;

        [SerializeToJsonAs("aliased")]
        public int renamed;

        public override string Key => "node";
    }

    public class StubbornNode : Node
    {
        public override bool WantsExternalUpdates => false;
    }
}
