namespace Palvane.Localization;

/// <summary>The name by which stored scenes know it.</summary>
public class LocaleTextSetter : LocalizedTextSetter;
