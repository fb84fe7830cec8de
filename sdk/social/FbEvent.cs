namespace Palvane.Facebook;

/// <summary>An app event that is sent when the SDK has started.</summary>
public readonly record struct FbEvent(string EventName, IReadOnlyDictionary<string, object?>? Parameters = null, float? EventValue = null);
