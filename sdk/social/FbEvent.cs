namespace Palvane.Facebook;

/// <summary>An event that is reported to the social network once its SDK has started.</summary>
public readonly record struct FbEvent(string EventName, IReadOnlyDictionary<string, object?>? Parameters = null, float? EventValue = null);
