using System.Globalization;
using Palvane;
using Palvane.Engine;
using Palvane.Metadata;
using Palvane.Native;
using Palvane.Utility;

namespace Framework.Tests;

public class ApplicationTests
{
    [Theory]
    [InlineData("0z", "10")]
    [InlineData("zz", "000")]
    [InlineData("", "0")]
    [InlineData("a9", "aA")]
    [InlineData("aZ", "aa")]
    [InlineData("?", "0")]
    public void Next_identifier_counts_up_in_base_36(string previous, string next) => Assert.Equal(next, SimpleGuid.NextGuid(previous));

    [Fact]
    public void Identifiers_keep_their_length()
    {
        Assert.Equal("000", SimpleGuid.NextGuidOfLength("z", 3));
        Assert.Throws<InvalidOperationException>(static () => SimpleGuid.NextGuid("zz", 2));
        Assert.Equal(8, SimpleGuid.NewGuid(8).Length);
    }

    [Theory]
    [InlineData("de", false, "https://de/privacy")]
    [InlineData("fr", false, "")]
    [InlineData("es", false, "https://all/privacy")]
    [InlineData("es", true, "https://all/privacy?layout=mobile")]
    [InlineData("fr", true, "?layout=mobile")]
    public void Legal_addresses_follow_the_language(string language, bool mobile, string url)
    {
        using var run = new FrameworkRun(
            """
            {"core_applicationMetadata":{"privacyPolicyUrl":"https://all/privacy","localizedUrls":[
            {"isoLanguageCode":"DE","privacyPolicyUrl":"https://de/privacy"},{"isoLanguageCode":"fr"}]}}
            """);
        SystemLocaleProvider.CultureInfo = CultureInfo.GetCultureInfo(language);

        Assert.Equal(url, Core.GetService<IApplicationMetadataService>()!.GetPrivacyPolicyUrl(mobile));
    }

    [Fact]
    public void Native_proxy_is_created_once_and_receives_messages()
    {
        using var run = new FrameworkRun();
        var initialised = 0;
        var proxy = NativeProxyUtility.GetOrAddNativeProxy<Proxy>("Receiver", (component, all) =>
        {
            initialised++;
            Assert.False(component.Ran);
            Assert.Equal(3, all.Count);
        }, typeof(Other));

        Assert.True(proxy.Ran);
        Assert.Same(proxy, NativeProxyUtility.GetOrAddNativeProxy<Proxy>("Receiver"));
        Assert.Equal(1, initialised);
        Assert.False(NativeProxyUtility.RemoveNativeProxy<Other>("Receiver"));
        Assert.True(NativeProxyUtility.RemoveNativeProxy<Proxy>("Receiver"));
        Assert.Null(NativeProxyUtility.GetNativeProxy<Proxy>("Receiver"));
    }

    public class Proxy : Component
    {
        public bool Ran { get; private set; }

        protected override void OnCreated() => Ran = true;
    }

    public class Other : Component;
}
