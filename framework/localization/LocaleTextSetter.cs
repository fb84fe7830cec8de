namespace Palvane.Localization;

/// <summary>Exists only because saved scenes use this older name for the component.</summary>
public class LocaleTextSetter : LocalizedTextSetter;
