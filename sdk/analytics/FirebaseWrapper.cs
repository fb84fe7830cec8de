namespace Palvane.Firebase;

/// <summary>The only analytics object. Created when it is first needed.</summary>
public static class FirebaseWrapper
{
    private static IFirebase? _firebase;

    public static IFirebase Firebase => _firebase ??= PlatformObjects.Create<IFirebase>("No Firebase implementation found.");
}
