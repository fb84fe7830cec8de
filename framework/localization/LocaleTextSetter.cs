namespace Palvane.Localization;

/// <summary>Keeps the name that saved scenes use for this component.</summary>
public class LocaleTextSetter : LocalizedTextSetter;
