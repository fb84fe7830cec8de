using System.IO.Compression;
using System.Text;
using Palvane.Serialization.Json;
using Palvane.Utility;

namespace Palvane.Config;

/// <summary>Loads the configuration document and applies remote patches, which are kept between starts.</summary>
public static class ConfigTools
{
    public const string RelativeConfigPath = "Core/config.json";

    private const string ConfigResource = "Core/config";
    private const string CompressedConfigResource = "Core/compressed_config";
    private const string HashTypeName = "Palvane.Data.Config.ConfigHash";
    private const string LastPatchFilename = "lastPatch.json";
    private const string LastCounterPatchFilename = "lastCounterPatch.json";
    private const string LastPatchIdKey = "Core_LastPatchId";
    private const string PatchedConfigHashKey = "Core_PatchedConfigHash";
    private const string RefusedPatchKey = "Core_RefusedPatch";
    private const TargetDirectory ConfigTargetDirectory = TargetDirectory.PersistentDataPath;

    private static Config? _lastLoadedConfig;

    /// <summary>Whether the packaged configuration still matches the hash that the build recorded.</summary>
    public static bool IsConfigFileUnchanged { get; private set; }

    public static bool IsHashValid => IsConfigFileUnchanged;

    /// <summary>Loads the configuration document. Returns the same document each time, unless forced to reload it.</summary>
    public static Config LoadConfig(bool force = false)
    {
        // Creates the logger before the document is loaded. The logger reads its filters from the document, and would otherwise load its
        // own copy.
        Log.Prepare();
        if (_lastLoadedConfig is null || force)
            _lastLoadedConfig = LoadConfigFromFile();
        return _lastLoadedConfig;
    }

    public static Config LoadConfigFromFile() => LoadConfig(LoadConfigText());

    public static void ResetConfigCache() => _lastLoadedConfig = null;

    /// <summary>Creates a document from the text and applies the stored patch. Throws only if the text itself is malformed.</summary>
    public static Config LoadConfig(string? text)
    {
        if (text is null)
            return new Config();
        Config config;
        try
        {
            config = new Config(Json.GetPropertyTreeFromJson(text));
        }
        catch (InvalidJsonFormatException)
        {
            Log.Error("Corrupted config file. Check config.json.");
            throw;
        }
        ApplyStoredPatch(config);
        return config;
    }

    public static string? LoadConfigText(bool tryStreamingAssets = false)
    {
        if (tryStreamingAssets
            && FileUtility.FileExists(RelativeConfigPath, TargetDirectory.StreamingAssets)
            && FileUtility.ReadTextFile(RelativeConfigPath, TargetDirectory.StreamingAssets) is { } replacement)
            return replacement;
        string text;
        if (ContentStore.Load<TextAsset>(ConfigResource) is { Text.Length: > 0 } asset)
        {
            Log.Info("Loaded local config.");
            text = asset.Text;
        }
        else if (ContentStore.Load<TextAsset>(CompressedConfigResource) is not { } compressed)
        {
            Log.Warning("Local config not found");
            return null;
        }
        else if (compressed.Bytes.Length == 0)
        {
            Log.Warning("Local config is empty");
            return null;
        }
        else
        {
            using var reader = new StreamReader(
                new GZipStream(new MemoryStream(compressed.Bytes), CompressionMode.Decompress),
                Encoding.UTF8
            );
            text = reader.ReadToEnd();
            Log.Info("Loaded local config from compressed file.");
        }
        IsConfigFileUnchanged = ValidateHash(text);
        return text;
    }

    /// <summary>
    /// Removes the previous patch from the current configuration and applies a new one. A saved patch is applied at every start, until an
    /// update of the program contains another configuration.
    /// </summary>
    public static void ApplyPatch(string patchText, bool save)
    {
        var id = CryptographyUtility.MD5(patchText);
        var isPatched = FileUtility.FileExists(LastPatchFilename, ConfigTargetDirectory);
        if (isPatched && Preferences.Get(LastPatchIdKey, "") == id)
        {
            Log.Info("New patch is identical to currently applied one");
            return;
        }
        if (Preferences.Get(RefusedPatchKey, "") == GetRefusal(id))
        {
            Log.Warning("The patch made a start fail and is refused until another configuration ships");
            return;
        }
        try
        {
            var config = Core.Config ?? LoadConfig();
            var patch = Json.GetPropertyTreeFromJson(patchText);
            PropertyTree? counter = null;
            if (isPatched && Preferences.Get(PatchedConfigHashKey, "") == GetConfigHash() && (counter = ReadCounterPatch()) is null)
                return;
            // Saves the patch before the merge, because undoing it later needs the values that the merge overwrites.
            if (save)
                SavePatch(patchText, id, ThreeWayMerge(patch, counter ?? config, config));
            if (counter is null)
            {
                config.Update(patch);
                return;
            }
            ListAddedMembers(counter, patch, config);
            counter.Update(patch);
            config.Update(counter);
        }
        catch (Exception error) when (error is InvalidJsonFormatException or ArgumentException)
        {
            LogMalformedPatch(error);
        }
    }

    /// <summary>
    /// Creates the counter-patch that undoes a patch. It contains the original value of each member of the patch. If the previous patch
    /// has already changed a member, its original value comes from the previous counter-patch. Members that didn't exist become "null".
    /// </summary>
    public static PropertyTree ThreeWayMerge(PropertyTree patch, PropertyTree? previous, PropertyTree? current)
    {
        var result = new PropertyTree();
        foreach (var (key, subtree) in patch.PropertyTrees)
        {
            var previousTree = previous?.PropertyTrees.GetValueOrDefault(key);
            var currentTree = current?.PropertyTrees.GetValueOrDefault(key);
            // If the previous counter-patch contains a single value here, the original configuration has no such subtree.
            if (previous?.Properties.ContainsKey(key) == true || (previousTree is null && currentTree is null))
                result.AddProperty(key, CreateNull());
            else
                result.AddPropertyTree(key, ThreeWayMerge(subtree, previousTree, currentTree));
        }
        foreach (var key in patch.Properties.Keys)
            result.AddProperty(
                key,
                previous?.Properties.GetValueOrDefault(key) ?? current?.Properties.GetValueOrDefault(key) ?? CreateNull()
            );
        return result;
    }

    /// <summary>
    /// If the previous patch has added an object, the counter-patch removes it by a single "null". This would have no effect if the next
    /// patch contains the object too. Replaces it by a "null" for each of the object's members, so that members which the next patch
    /// doesn't contain are removed. Array elements stay, as in every merge.
    /// </summary>
    private static void ListAddedMembers(PropertyTree counter, PropertyTree patch, PropertyTree current)
    {
        foreach (var (key, subtree) in patch.PropertyTrees)
        {
            if (!current.PropertyTrees.TryGetValue(key, out var added) || added.HasSequentialLayout)
                continue;
            if (counter.RemoveProperty(key))
            {
                var members = new PropertyTree();
                foreach (var member in added.Properties.Keys.Concat(added.PropertyTrees.Keys))
                    members.AddProperty(member, CreateNull());
                counter.AddPropertyTree(key, members);
            }
            if (counter.PropertyTrees.TryGetValue(key, out var known))
                ListAddedMembers(known, subtree, added);
        }
    }

    /// <summary>Returns the hash of the configuration. Empty if the build recorded none.</summary>
    public static string? GetConfigHash()
    {
        var type = ReflectionUtility.GetType(HashTypeName);
        return type is null ? "" : type.GetField("HashValue")?.GetValue(null) as string;
    }

    public static bool ValidateHash(string text) => GetChecksum(text) == GetConfigHash();

    public static string GetChecksum(string text) => CryptographyUtility.MD5(text);

    /// <summary>
    /// Reads the counter-patch, which undoes the last patch. If it is lost, the last patch stays in effect until the next start.
    /// </summary>
    private static PropertyTree? ReadCounterPatch()
    {
        var text = FileUtility.ReadTextFile(LastCounterPatchFilename, ConfigTargetDirectory);
        try
        {
            if (!string.IsNullOrEmpty(text))
                return Json.GetPropertyTreeFromJson(text);
            Log.Error("Can't load last patch's counter-patch. To prevent data corruption, merge won't happen!");
        }
        catch (Exception error) when (error is InvalidJsonFormatException or ArgumentException)
        {
            LogMalformedPatch(error);
        }
        ForgetPatch();
        return null;
    }

    private static void LogMalformedPatch(Exception error) =>
        Log.ErrorFormat("Unable to apply patch. Invalid json format. Details in exception:\n{0}", error);

    private static JsonProperty CreateNull() => new("null", JsonObjectType.Null);

    private static void ApplyStoredPatch(Config config)
    {
        if (!FileUtility.FileExists(LastPatchFilename, ConfigTargetDirectory))
            return;
        if (Preferences.Get(PatchedConfigHashKey, "") != GetConfigHash())
        {
            ForgetPatch();
            return;
        }
        if (FileUtility.ReadTextFile(LastPatchFilename, ConfigTargetDirectory) is not { Length: > 0 } text)
            return;
        try
        {
            config.Update(Json.GetPropertyTreeFromJson(text));
        }
        catch (Exception error) when (error is InvalidJsonFormatException or ArgumentException)
        {
            Log.ErrorFormat(
                "The saved configuration patch is damaged and was deleted. The shipped configuration stays in force.\n{0}",
                error
            );
            ForgetPatch();
        }
    }

    /// <summary>
    /// Removes a patch that made the start fail, and remembers to refuse it. The server keeps sending the bad patch, and applying it
    /// again would make every start fail before a corrected patch could be received.
    /// </summary>
    internal static void ForgetPatchOfFailedStart()
    {
        if (!FileUtility.FileExists(LastPatchFilename, ConfigTargetDirectory))
            return;
        Preferences.Set(RefusedPatchKey, GetRefusal(Preferences.Get(LastPatchIdKey, "")));
        ForgetPatch();
        Log.Warning("The start failed with a remote patch in force. The next start does without it.");
    }

    // Identifies a patch that made the start fail. Includes the configuration's hash, because the patch may work with another
    // configuration.
    private static string GetRefusal(string patchId) => $"{patchId} {GetConfigHash()}";

    private static void ForgetPatch()
    {
        StorePatchIdentity("", "");
        FileUtility.DeleteFile(LastPatchFilename, ConfigTargetDirectory);
        FileUtility.DeleteFile(LastCounterPatchFilename, ConfigTargetDirectory);
    }

    // Saves a patch and the counter-patch that undoes it. The stored hash is removed while the two files are written, so that the next
    // start ignores them if the program ends in between.
    private static void SavePatch(string patchText, string id, PropertyTree counterPatch)
    {
        var counterText = Json.GetJsonFromPropertyTree(counterPatch);
        StorePatchIdentity("", "");
        if (!FileUtility.TryWriteTextFile(LastCounterPatchFilename, counterText, ConfigTargetDirectory)
            || !FileUtility.TryWriteTextFile(LastPatchFilename, patchText, ConfigTargetDirectory))
        {
            Log.Error("Could not save patch on the disk because of I/O Exception");
            ForgetPatch();
            return;
        }
        StorePatchIdentity(id, GetConfigHash());
    }

    private static void StorePatchIdentity(string id, string? hash)
    {
        Preferences.Set(LastPatchIdKey, id);
        Preferences.Set(PatchedConfigHashKey, hash);
        Preferences.Flush();
    }
}
