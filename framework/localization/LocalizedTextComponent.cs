/*
 * Keeps a localized text in step with the active language. Initialize subscribes to the text's
 * ValueUpdated event and registers this component as a language observer; a language change then
 * marks the text dirty and calls TextUpdated, where a subclass shows the value. Deinitialize
 * undoes both steps when the component is destroyed.
 */
namespace Palvane.Localization;

/// <summary>Updates a text when the language changes.</summary>
public abstract class LocalizedTextComponent : Component, ILanguageChangeObserver
{
    [Copied] private protected LocalizedText localizedText = new();

    public LocalizedText Text => localizedText;

    /// <summary>
    /// Changes only through the two callbacks below, so an override of either must call the base
    /// method or Initialize and Deinitialize will misjudge the state.
    /// </summary>
    public bool RegisteredInLocalizationService { get; private set; }

    public virtual void OnRegisteredToLanguageChanges() => RegisteredInLocalizationService = true;

    public virtual void OnUnregisteredFromLanguageChanges() => RegisteredInLocalizationService = false;

    public virtual void OnLanguageChanged(ILanguage language) => Refresh();

    public virtual void OnLanguageChanged(string languageName) => Refresh();

    public virtual void Initialize()
    {
        // A subclass that replaces localizedText must do so before this subscription, or the
        // handler stays on the old instance.
        localizedText.ValueUpdated += TextUpdated;
        if (!RegisteredInLocalizationService && DeviceFacts.IsPlaying)
            Core.Localization?.RegisterILanguageChangeObserver(this);
        Refresh();
    }

    public virtual void Deinitialize()
    {
        if (RegisteredInLocalizationService && DeviceFacts.IsPlaying)
            Core.Localization?.UnregisterILanguageChangeObserver(this);
        localizedText.ValueUpdated -= TextUpdated;
    }

    public abstract void TextUpdated();

    protected override void OnFirstFrame()
    {
        Initialize();
        localizedText.MarkDirty();
        TextUpdated();
    }

    protected override void OnDestroyed() => Deinitialize();

    private void Refresh()
    {
        localizedText.MarkDirty();
        TextUpdated();
    }
}
