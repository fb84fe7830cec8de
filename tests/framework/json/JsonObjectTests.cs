/*
 * Checks how objects become JSON text and how such text becomes objects again. The tests call the
 * static Json class while a FrameworkRun, made for one test and disposed after it, supplies the
 * started framework and collects logged errors. The nested types at the end are the test data:
 * Fields covers which members are written and under what name, Everything the round trip of many
 * member types, and Circle with IShape a value whose declared type is not its real one.
 */
using Palvane;
using Palvane.Serialization.Json;
using Palvane.Utility;

namespace Framework.Tests.Json;

using Json = Palvane.Json;

public sealed class JsonObjectTests : IDisposable
{
    private readonly FrameworkRun _run = new(modules: [.. FrameworkModules.All, new ModuleTypes("Tests", typeof(Circle), typeof(IShape))]);

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Serialized_fields_are_written()
    {
        var value = new Fields { Inherited = 1 };

        // Own fields come before inherited ones, a char is written as its code, and a null string
        // is kept. Callback, _private, Hidden, NotSerialized and the property Marked must stay
        // out.
        Assert.Equal("""{"Shown":1,"_marked":2,"event_type":"x","Letter":65,"Text":null,"Inherited":1}""", Json.SerializeToString(value));
    }

    /// <summary>
    /// Floats keep 7 significant digits and doubles 15, so 16777216f is written as 1.677722E+07,
    /// which reads as 16777220. Enums are written as numbers unless their type has
    /// SerializeToJsonAsString.
    /// </summary>
    [Theory]
    [InlineData(16777216f, "1.677722E+07")]
    [InlineData(0.1f, "0.1")]
    [InlineData(0.00001, "1E-05")]
    [InlineData(0.1, "0.1")]
    [InlineData(123456789012345678.0, "1.23456789012346E+17")]
    [InlineData(true, "true")]
    [InlineData('A', "65")]
    [InlineData(-5L, "-5")]
    [InlineData("a\"b", "\"a\\\"b\"")]
    [InlineData(Colour.Green, "1")]
    [InlineData(Named.Second, "\"Second\"")]
    [InlineData(null, "null")]
    public void Scalars_are_written(object? value, string json) => Assert.Equal(json, Json.SerializeToString(value));

    [Fact]
    public void Collections_and_dates_are_written()
    {
        Assert.Equal("[[1,2],[3,4]]", Json.SerializeToString(new[,] { { 1, 2 }, { 3, 4 } }));
        Assert.Equal("""{"1":"a","2":null}""", Json.SerializeToString(new Dictionary<int, string?> { [1] = "a", [2] = null }));
        Assert.Equal("""{"a\"b\\":1}""", Json.SerializeToString(new Dictionary<string, int> { ["a\"b\\"] = 1 }));
        Assert.Equal("\"2026-01-02T03:04:05\"", Json.SerializeToString(new DateTime(2026, 1, 2, 3, 4, 5)));
        Assert.Equal("\"1.02:03:04\"", Json.SerializeToString(new TimeSpan(1, 2, 3, 4)));
        // A non-generic Hashtable is written as null, unlike the generic dictionaries above.
        Assert.Equal("null", Json.SerializeToString(new Hashtable()));
    }

    [Fact]
    public void Cyclic_objects_are_refused()
    {
        var node = new Node();
        // Endless recursion would end in a stack overflow, which .NET code cannot catch, so the
        // writer has to notice the loop and throw.
        node.Next = node;

        Assert.Throws<InvalidJsonFormatException>(() => Json.SerializeToString(node));
    }

    [Fact]
    public void Written_objects_can_be_read_back()
    {
        var before = new Everything
        {
            Shape = new Circle { Radius = 2.5f },
            Shapes = [new Circle { Radius = 1 }],
            Numbers = [3, 1],
            Grid = new[,] { { 1, 2 }, { 3, 4 } },
            ByKey = new Dictionary<Colour, string> { [Colour.Green] = "g" },
            Letter = 'A',
            Colour = Colour.Green,
            Span = TimeSpan.FromMinutes(90),
            Maybe = 7,
            Pair = new Pair { Left = 1, Right = 2 },
        };
        var text = Json.SerializeToString(before);

        // The field is declared as IShape, so the text must carry the real type for the reader to
        // know what to create.
        Assert.Contains("\"Shape\":{\"core_InstanceType\":\"Framework.Tests.Json.JsonObjectTests+Circle, Tests\",\"Radius\":2.5}", text);
        // Everything has no equality of its own, so the second text stands in for comparing the
        // fields.
        Assert.Equal(text, Json.SerializeToString(Json.DeserializeFromString<Everything>(text)));
    }

    [Fact]
    public void Values_that_do_not_fit_are_skipped_and_reported()
    {
        _run.Lines.Clear();
        var value = Json.DeserializeFromString<Fields>("""{"Shown":null,"event_type":"alias","Letter":"B","Unknown":1,"_marked":"x"}""")!;

        // Values that do not fit leave the type's default and not the initialiser: Shown falls
        // from 1 to 0 and _marked from 2 to 0, which Marked shows as 0 + 3 - 3. The null and the
        // unknown name cause no error.
        Assert.Equal((0, "alias", 'B', 0), (value.Shown, value.Type, value.Letter, value.Marked));
        Assert.Equal("name", Json.DeserializeFromString<Fields>("""{"Type":"name"}""")!.Type);
        Assert.Equal(["Can't parse and match type for field: _marked with value 'x'"], _run.Errors);
        Assert.Equal('C', Json.DeserializeFromString<Fields>("""{"Type":{"a":1},"Letter":"C"}""")!.Letter);
        Assert.Equal("Can't parse and match type for field: Type with value '{\"a\":1}'", _run.Errors.Last());
        Assert.Equal([1, 2, 3], Json.DeserializeFromString<List<int>>("""["1",2,3]"""));
        Assert.Equal(["null", null], Json.DeserializeFromString<List<string?>>("""["null",null]""")!);
        // An unknown enum name gives the zero value, here Red.
        Assert.Equal(Colour.Red, Json.DeserializeFromString<Everything>("""{"Colour":"Purple"}""")!.Colour);
        Assert.Equal(Colour.Green, Json.DeserializeFromString<Everything>("""{"Colour":"Green"}""")!.Colour);
    }

    [Fact]
    public void Objects_without_a_type_are_read_into_plain_collections()
    {
        // Without a target type, scalars keep their text: 1 becomes "1" and true becomes "true",
        // while null stays null.
        var value = (Dictionary<string, object?>)Json.DeserializeFromString(typeof(object), """{"a":1,"b":null,"c":[true,{"d":"x"}]}""")!;

        Assert.Equal("1", value["a"]);
        Assert.Null(value["b"]);
        var list = Assert.IsType<object[]>(value["c"]);
        Assert.Equal("true", list[0]);
        Assert.Equal("x", ((Dictionary<string, object?>)list[1])["d"]);
    }

    [Theory]
    [InlineData("Framework.Tests.Json.JsonObjectTests+Node, Tests")]
    [InlineData("System.IO.FileInfo, System.Private.CoreLib")]
    [InlineData("No.Such.Type")]
    public void JSON_cannot_choose_a_type_that_does_not_fit(string type)
    {
        // Whether the name means a class that is no Circle, a runtime class or nothing, the reader
        // must fall back on the requested type and still fill Radius.
        var value = Json.DeserializeFromString(typeof(Circle), $$"""{"core_InstanceType":"{{type}}","Radius":3}""");

        Assert.Equal(3, Assert.IsType<Circle>(value).Radius);
    }

    public enum Colour
    {
        Red,
        Green,
    }

    [SerializeToJsonAsString]
    public enum Named
    {
        First,
        Second,
    }

    public interface IShape;

    public class Circle : IShape
    {
        public float Radius;
    }

    public class Node
    {
        public Node? Next;
    }

    public struct Pair
    {
        public int Left;
        public int Right;
    }

    public class Base
    {
        public int Inherited;
    }

    public class Fields : Base
    {
        public int Shown = 1;

        [SerializeToJson]
        private int _marked = 2;

        private int _private = 3;

        [DontSerializeToJson]
        public int Hidden = 4;

        [NonSerialized]
        public int NotSerialized = 5;

        [SerializeToJsonAs("event_type")]
        public string Type = "x";

        public char Letter = 'A';
        public string? Text;
        public Action? Callback = static () => { };

        /// <summary>
        /// Exposes the private _marked to the tests; the 3 cancels the initial value of _private.
        /// </summary>
        public int Marked => _marked + _private - 3;
    }

    public class Everything
    {
        public IShape? Shape;
        public List<IShape> Shapes = [];
        public List<int> Numbers = [];
        public int[,]? Grid;
        public Dictionary<Colour, string> ByKey = [];
        public char Letter;
        public Colour Colour;
        public TimeSpan Span;
        public int? Maybe;
        public Pair Pair;
    }
}
