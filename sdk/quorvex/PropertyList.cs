using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Zentrik.HyperCasual;

/// <summary>Reads the dictionary of a packaged property list. Every value becomes a string.</summary>
internal static class PropertyList
{
    /// <summary>Loads a property list. The result is empty if the list is missing, unreadable or not a dictionary.</summary>
    public static IReadOnlyDictionary<string, string> Load(string path)
    {
        if (ContentStore.Load<TextAsset>(path) is not { } asset)
            return new Dictionary<string, string>();
        try
        {
            return BinaryPropertyList.IsBinary(asset.Bytes) ? BinaryPropertyList.Read(asset.Bytes) : Read(asset.Text);
        }
        catch (Exception error)
            when (error is XmlException or FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
        {
            EngineLog.Warning($"{path} cannot be read: {error.Message}");
            return new Dictionary<string, string>();
        }
    }

    private static Dictionary<string, string> Read(string text)
    {
        var values = new Dictionary<string, string>();
        // Ignores the document type declaration, so that no external file is loaded for it.
        using var reader = XmlReader.Create(
            new StringReader(text),
            new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null }
        );
        string? key = null;
        foreach (var element in XDocument.Load(reader).Root?.Element("dict")?.Elements() ?? [])
        {
            if (element.Name == "key")
                key = element.Value;
            else if (key is not null)
                values[key] = Format(element);
        }
        return values;
    }

    private static string Format(XElement element) => element.Name.LocalName switch
    {
        "true" => bool.TrueString,
        "false" => bool.FalseString,
        "integer" => long.Parse(element.Value, NumberStyles.Integer, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture),
        "real" => double.Parse(element.Value, NumberStyles.Float, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture),
        _ => element.Value,
    };
}
