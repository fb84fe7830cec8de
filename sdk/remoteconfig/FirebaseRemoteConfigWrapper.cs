namespace Palvane.Firebase;

/// <summary>The only object for remote values. Created when it is first needed.</summary>
public static class FirebaseRemoteConfigWrapper
{
    private static IFirebaseRemoteConfig? _firebaseRemoteConfig;

    public static IFirebaseRemoteConfig FirebaseRemoteConfig =>
        _firebaseRemoteConfig ??= PlatformObjects.Create<IFirebaseRemoteConfig>("No Firebase Remote Config implementation found.");
}
