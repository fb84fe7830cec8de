namespace Palvane.Localization;

/// <summary>Lets code use <see cref="LocalizedTextSetter"/> under another name.</summary>
public class LocaleTextSetter : LocalizedTextSetter;
