/*
 * Checks the JSON parser, the writer and their text helpers. The parser tests turn text into a
 * property tree and then write it back, inspect the recorded scalar types and logged errors, or
 * expect an InvalidJsonFormatException. Scalars are written before nested trees, so the output
 * order can differ from the input. A FrameworkRun lasts for one test and collects what the parser
 * logs.
 */
using Palvane;
using Palvane.Serialization.Json;

namespace Framework.Tests.Json;

using Json = Palvane.Json;

public sealed class JsonParserTests : IDisposable
{
    private readonly FrameworkRun _run = new();

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// The parser is lenient in places: it ignores text after the first complete value, accepts a
    /// missing or doubled comma after a nested object, and accepts cut-off text. An array that is
    /// never closed comes back as an object keyed by index, and an unquoted value with no character
    /// after it is lost, as the 2 is in the last case.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":"x","c":true,"d":null}""", """{"a":1,"b":"x","c":true,"d":null}""")]
    [InlineData("""[1,"2",[3]]""", """[1,"2",[3]]""")]
    [InlineData("""[{"a":1},2]""", """[2,{"a":1}]""")]
    [InlineData("[]", "[]")]
    [InlineData("{}", "{}")]
    [InlineData("", "{}")]
    [InlineData("""{"a":1.50e+3}""", """{"a":1.50e+3}""")]
    [InlineData("""  { "a" : 1 , "b" : "x y" }  tail""", """{"a":1,"b":"x y"}""")]
    [InlineData("""{"a":{"b":1} "c":2}""", """{"c":2,"a":{"b":1}}""")]
    [InlineData("""{"a":{"b":1},,"c":2,}""", """{"c":2,"a":{"b":1}}""")]
    [InlineData("""{"a":"\u00e9\n\"\\\/"}""", """{"a":"é\n\"\\/"}""")]
    [InlineData("""{"k\ney":"\ud83d\ude97"}""", """{"k\ney":"🚗"}""")]
    [InlineData("""{"a":""}""", """{"a":""}""")]
    [InlineData("""{"a":[1,{"b":[]""", """{"a":{"0":1,"1":{"b":[]}}}""")]
    [InlineData("""{"a":1,"b":2""", """{"a":1}""")]
    public void Parsed_text_is_written_back(string text, string written) =>
        Assert.Equal(written, Json.GetJsonFromPropertyTree(Json.GetPropertyTreeFromJson(text)));

    [Fact]
    public void Parser_remembers_the_type_of_each_scalar()
    {
        // Starting the framework logs too, so the list is emptied to leave what the parser
        // reports.
        _run.Lines.Clear();
        var tree = Json.GetPropertyTreeFromJson("""{"a":1,"b":"1","c":true,"d":null,"e":01,"f":1e+,"g":abc,"h":"null"}""");

        Assert.Equal(
            [
                JsonObjectType.Number, JsonObjectType.String, JsonObjectType.Boolean, JsonObjectType.Null,
                JsonObjectType.String, JsonObjectType.String, JsonObjectType.String, JsonObjectType.String,
            ],
            tree.Properties.Values.Select(static property => ((JsonProperty)property).ObjectType));
        // The rejected text is the third word of each message. The quoted "1" and "null" are
        // strings without an error.
        Assert.Equal(
            ["01", "1e+", "abc"],
            _run.Errors.Select(static text => text.Split(' ')[2]));
    }

    [Fact]
    public void Many_unquoted_words_cause_only_a_few_log_lines()
    {
        _run.Lines.Clear();
        Json.GetPropertyTreeFromJson($$"""{"a":[{{string.Join(',', Enumerable.Repeat("""{"b":word}""", 1000))}}]}""");

        // A thousand bad words must leave a trace, but not a thousand lines.
        Assert.InRange(_run.Errors.Count(), 1, 10);
    }

    /// <summary>
    /// The excerpt in a message starts 10 characters before the position and is at most 30 long: at
    /// 15 it covers 5 to 34. Near the start of the text it is cut short.
    /// </summary>
    [Theory]
    [InlineData(
        "{a:1}",
        "JSON error at '1' '{a:1}': Read a 'a' character, but because currently not parsing neither key, nor value, this is not allowed."
    )]
    [InlineData(
        "abc",
        "JSON error at '0' 'abc': Read a 'a' character, but because currently not parsing neither key, nor value, this is not allowed."
    )]
    [InlineData(
        """{"a":"x" "b":"y"}""",
        """JSON error at '9' '{"a":"x" "b":"y"}': Read a '"' character, but currently parsing unenquoted value, this is not allowed!"""
    )]
    [InlineData("{:1}", "JSON error at '1' '{:1}': Read a ':' character, but there is no key before it.")]
    [InlineData("""{"a":"\x"}""", "The incoming character 'x' (120) is not a valid escaped character!")]
    [InlineData("""{"a":"\u00g0"}""", "The incoming unicode sequence '0x00g0' can not be parsed to an integer!")]
    [InlineData(
        """{"0123456789":x"0123456789012345678901234567890"}""",
        """JSON error at '15' '3456789":x"0123456789012345678': Read a '"' character, but currently parsing unenquoted value, this is not allowed!"""
    )]
    [InlineData("[1,,2]", null)]
    [InlineData("[,1]", null)]
    [InlineData("[1,]", null)]
    [InlineData("""{"a":}""", null)]
    [InlineData("""{"a":"\u12""", null)]
    [InlineData("""{\n}""", null)]
    public void Malformed_text_is_refused(string text, string? message)
    {
        var error = Assert.Throws<InvalidJsonFormatException>(() => Json.GetPropertyTreeFromJson(text));
        // Rows with null leave the wording open and check the exception type alone.
        if (message is not null)
            Assert.Equal(message, error.Message);
    }

    [Fact]
    public void Too_deeply_nested_documents_are_refused()
    {
        // 200 levels pass even unclosed; a million must end in an exception and not in an
        // exhausted stack.
        Json.GetPropertyTreeFromJson(new string('[', 200));
        Assert.Throws<InvalidJsonFormatException>(() => Json.GetPropertyTreeFromJson(new string('[', 1_000_000)));

        var loop = new PropertyTree();
        // The tree contains itself, so writing it would have no end if the writer did not stop.
        loop.AddPropertyTree("again", loop);
        Assert.Throws<InvalidJsonFormatException>(() => Json.GetJsonFromPropertyTree(loop));
    }

    [Fact]
    public void Damaged_documents_cause_only_the_expected_errors()
    {
        const string Document = """{"a":{"b":[1,2.5e3,{"c":"\u00e9\n"}],"d":true},"e":[["x"],null],"f":"a,b:{c}"}""";
        const string Characters = "{}[]:,\"\\ \n0123456789-+.eEutrnabf";
        var chance = new ChanceSource(5);
        for (var i = 0; i < 20_000; i++)
        {
            var text = Document.ToCharArray().ToList();
            // Relies on Range excluding its upper bound, as text.Count and Characters.Length are
            // not valid indexes. That gives one to five changes, too few to empty the list.
            for (var changes = chance.Range(1, 6); changes > 0; changes--)
            {
                var at = chance.Range(0, text.Count);
                if (chance.Range(0, 3) == 0)
                    text.RemoveAt(at);
                else
                    text.Insert(at, Characters[chance.Range(0, Characters.Length)]);
            }
            try
            {
                var tree = Json.GetPropertyTreeFromJson(new string([.. text]));
                var written = Json.GetJsonFromPropertyTree(tree);
                // Compared with the first rewrite and not with the input, because writing may
                // reorder members; from then on the text must stay the same.
                Assert.Equal(written, Json.GetJsonFromPropertyTree(Json.GetPropertyTreeFromJson(written)));
            }
            catch (InvalidJsonFormatException)
            {
            }
            catch (ArgumentException error)
            {
                // Damage can make two names in one object equal, which is refused with an
                // ArgumentException. Another argument error fails here.
                Assert.Contains("with the same key", error.Message);
            }
        }
    }

    /// <summary>
    /// The expected text is a verbatim string, so its backslashes are literal, while the argument
    /// holds the real characters.
    /// </summary>
    [Fact]
    public void Characters_that_others_might_misread_are_escaped() =>
        Assert.Equal(@"/é\u0001\u007f\u00ad\u200f\u2028\ufeff\uffff\b\f", Json.Escape("/é\u0001\u007f\u00ad\u200f\u2028\ufeff\uffff\b\f"));

    [Theory]
    [InlineData("0", true)]
    [InlineData("-0.5E-10", true)]
    [InlineData("120", true)]
    [InlineData("", false)]
    [InlineData("-", false)]
    [InlineData("+1", false)]
    [InlineData("01", false)]
    [InlineData("1.", false)]
    [InlineData(".5", false)]
    [InlineData("1e", false)]
    [InlineData("1 ", false)]
    [InlineData("0x1", false)]
    public void Numbers_are_recognised(string text, bool isNumber) => Assert.Equal(isNumber, JsonUtility.IsValidJsonNumber(text));

    [Fact]
    public void Output_can_be_indented()
    {
        var lines = JsonUtility.PrettyPrintJson("""{"a":[1,2],"b":{}}""").Split(Environment.NewLine);

        // An empty object still gets a line that holds nothing but indentation.
        Assert.Equal(["{", "\t\"a\": [", "\t\t1,", "\t\t2", "\t],", "\t\"b\": {", "\t\t", "\t}", "}"], lines);
        // The brace and the escaped quote in the key must not change the indentation.
        Assert.Equal(
            "{" + Environment.NewLine + "\t\"a\\\"{\": \"\\\\\"" + Environment.NewLine + "}",
            JsonUtility.PrettyPrintJson("""{"a\"{":"\\"}""")
        );
    }
}
