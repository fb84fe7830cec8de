using GameContent;
using Palvane;
using Palvane.Config;
using Palvane.Engine;
using Palvane.Firebase;

namespace Content.Tests.Start;

public class ServiceStartTests
{
    private static readonly string[] Order =
    [
        "LoggerConfiguratorService", "ActivityService", "BehaviourHostService", "LocalizationService", "InputService", "AssetsService",
        "MultiProjectService", "ConsentService", "ApplicationMetadataService", "AndroidAdvertisingIdService", "CrossPromoService",
        "FacebookService", "FirebaseService", "AndroidFirebaseMessagingService", "AppsFlyerService", "AdvertisementsService",
        "AndroidFirebaseInAppMessagingService", "FirebaseRemoteConfigService", "AndroidFirebaseCrashlyticsService",
    ];

    [Fact]
    public void Services_start_in_the_expected_order()
    {
        var started = new List<string>();
        Action<ContentRegistry> showAll = static content =>
            content.Text(
                "Core/config",
                static () =>
                    """
            {"Palvane.FilteredLoggerConfigurator.LoggerConfiguratorConfigNode, LoggerConfigurator":{"releaseBuildFilterSettings":{"typeFilter":7}}}
            """u8.ToArray()
            );
        using (var run = FreshRun.Start(new RunOptions { Content = [.. Product.Content(), showAll], Hooks = Product.Hooks() }))
        {
            EngineLog.Written += (_, text) =>
            {
                if (text.StartsWith("Initialize service of type '", StringComparison.Ordinal))
                    started.Add(text.Split('\'')[1].Split('.')[^1]);
            };
            run.Load("Main");
            Assert.True(Core.IsInitialized);
            run.Step(2);
            Assert.False(string.IsNullOrEmpty(Core.GetService<IFirebaseService>()!.AppInstanceId));
        }

        Assert.Equal(Order, started);
    }

    [Fact]
    public void Shipped_configuration_matches_its_hash()
    {
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() }))
        {
            run.Load("Main");
            Assert.True(ConfigTools.IsHashValid);
            Assert.NotEmpty(ConfigTools.GetConfigHash()!);
        }
    }
}
