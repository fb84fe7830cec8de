/*
 * Caches a text that is built from one entry and a list of parameter entries. The setters change
 * an entry and call MarkDirty, which recalculates the text at once, or leaves that to EndBatchEdit
 * while a batch edit is open. Reading Value also recalculates an outdated text, even during a
 * batch. Changes made directly to the public fields, or a new active language, show up only after
 * the next recalculation, which MarkDirty or UpdateValue can start.
 */
using System.Globalization;

namespace Palvane.Localization;

/// <summary>
/// A translated text that does not belong to a visible label. It is updated when the key, the parameters or the language change.
/// </summary>
public class LocalizedText
{
    public LocalizedEntry localizedEntry;
    public List<LocalizedEntry> localizedTextParams;

    private readonly Semaphore _batchEditingSemaphore = new();
    /// <summary>
    /// Starts as true, so the first read of Value calculates the text and constructors do not need
    /// the localization service.
    /// </summary>
    private bool _isDirty = true;
    private string _value = "";

    public LocalizedText()
        : this(new LocalizedEntry(), [])
    {
    }

    public LocalizedText(string? key)
        : this(new LocalizedEntry(key), [])
    {
    }

    public LocalizedText(string? text, bool isKey)
        : this(new LocalizedEntry(text, isKey), [])
    {
    }

    public LocalizedText(string? key, List<LocalizedEntry> parameters)
        : this(new LocalizedEntry(key), parameters)
    {
    }

    public LocalizedText(string? text, bool isKey, List<LocalizedEntry> parameters)
        : this(new LocalizedEntry(text, isKey), parameters)
    {
    }

    public LocalizedText(LocalizedEntry entry)
        : this(entry, [])
    {
    }

    /// <summary>
    /// Keeps the given entry and list themselves. The setters change them in place, so other
    /// holders of the same objects see the changes.
    /// </summary>
    public LocalizedText(LocalizedEntry entry, List<LocalizedEntry> parameters)
    {
        localizedEntry = entry;
        localizedTextParams = parameters;
    }

    public event Action? BecameDirty;

    public event Action? ValueUpdated;

    public string Value
    {
        get
        {
            if (_isDirty)
                UpdateValue();
            return _value;
        }
    }

    /// <summary>The values of the text's parameters, in a new array.</summary>
    public string[] Parameters
    {
        get
        {
            if (localizedTextParams is null)
                return [];
            var result = new string[localizedTextParams.Count];
            // Each parameter is resolved by its own entry, so a parameter can be a translation key
            // too.
            for (var i = 0; i < result.Length; i++)
                result[i] = localizedTextParams[i].Value;
            return result;
        }
    }

    /// <summary>Returns the last value of the text, even if it is outdated.</summary>
    public override string ToString() => _value;

    public void SetLocalizedStringKey(string? key)
    {
        if (key is null)
            Log.Warning("Setting null reference as a key. Make sure this was intended!");
        localizedEntry.Set(key ?? "", isKey: true);
        MarkDirty();
    }

    public void SetLocaleKey(string? key) => SetLocalizedStringKey(key);

    public void SetRawString(string? text)
    {
        if (text is null)
            Log.Warning("Setting null reference as a text. Make sure this was intended!");
        localizedEntry.Set(text ?? "", isKey: false);
        MarkDirty();
    }

    public void SetLocalizedStringParameter(int index, string? key) => SetParameterValue(index, key, isKey: true);

    public void SetLocaleKeyParameter(int index, string? key) => SetLocalizedStringParameter(index, key);

    public void SetRawStringParameter(int index, string? text) => SetParameterValue(index, text, isKey: false);

    /// <summary>Delays updates of the text until every batch edit that was begun has ended.</summary>
    public void BeginBatchEdit() => _batchEditingSemaphore.Raise();

    public void EndBatchEdit()
    {
        _batchEditingSemaphore.Release();
        // Nothing is left to do if no change was made, or if a read of Value during the batch has
        // already updated the text.
        if (_isDirty && _batchEditingSemaphore.IsUnlocked)
            UpdateValue();
    }

    public void MarkDirty()
    {
        // Set before the event, so that a handler that reads Value gets the new text.
        _isDirty = true;
        BecameDirty?.Invoke();
        if (_batchEditingSemaphore.IsUnlocked)
            UpdateValue();
    }

    /// <summary>
    /// Works regardless of the flag and of open batch edits.
    /// </summary>
    public void UpdateValue()
    {
        _value = GetValue(DeviceFacts.IsPlaying ? Core.Localization : null);
        // Has to be cleared before the event. Otherwise a handler that reads Value would start
        // another update, which would raise the event again without end.
        _isDirty = false;
        ValueUpdated?.Invoke();
    }

    /// <summary>
    /// Without a service, the key or literal text is returned as it is and the parameters are
    /// ignored.
    /// </summary>
    private string GetValue(ILocalizationService? service)
    {
        var isKey = localizedEntry.isValueLocalizedStringKey;
        if (service is null)
            return (isKey ? localizedEntry.localizedStringKey : localizedEntry.rawString) ?? "";
        var parameters = Parameters;
        if (parameters.Length > 0)
        {
            try
            {
                return isKey
                    ? service.GetStringFormat(localizedEntry.localizedStringKey, parameters)
                    : string.Format(CultureInfo.InvariantCulture, localizedEntry.rawString ?? "", parameters);
            }
            catch (FormatException error)
            {
                // After the log entry, the text is returned below with its placeholders unfilled.
                // For example, the literal "{0} of {1}" with one parameter is shown as "{0} of
                // {1}".
                Log.ErrorFormat(
                    "Incorrect parameters count ({0}) in LocalizedText using localized string key \"{1}\". FormatException message: {2}",
                    parameters.Length, localizedEntry.localizedStringKey, error.Message);
            }
        }
        return isKey ? service.GetString(localizedEntry.localizedStringKey) : localizedEntry.rawString ?? "";
    }

    private void SetParameterValue(int index, string? value, bool isKey)
    {
        if (index < 0)
        {
            Exceptions.Throw(new ArgumentException("Index has to be greater than 0"));
            return;
        }
        // Adds entries until the index exists. An empty list and index 2 give three entries, of
        // which the first two are keys that are still null.
        while (localizedTextParams.Count <= index)
            localizedTextParams.Add(new LocalizedEntry());
        localizedTextParams[index].Set(value, isKey);
        MarkDirty();
    }
}
