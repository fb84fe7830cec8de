/*
 * Receives callbacks for joining and leaving language notifications, and for language changes.
 */
namespace Palvane.Localization;

public interface ILanguageChangeObserver
{
    void OnRegisteredToLanguageChanges();

    void OnUnregisteredFromLanguageChanges();

    void OnLanguageChanged(ILanguage language);

    void OnLanguageChanged(string languageName);
}
