using System.Text;
using Zentrik.HyperCasual;

namespace Game.Tests.Ads;

public class DeviceTests
{
    [Theory]
    [InlineData("deu", "DE")]
    [InlineData("KOR", "KR")]
    [InlineData("SCG", "CS")]
    [InlineData("SRB", "RS")]
    [InlineData("TAJ", "TJ")]
    [InlineData("TJK", "US")]
    [InlineData("", "US")]
    [InlineData(null, "US")]
    public void Country_code_has_two_letters(string? country, string expected) =>
        Assert.Equal(expected, DeviceRegionMechanism.ConvertISO3ToISO2(country));

    // A dictionary with a string, a boolean and an integer, written as XML. Below is the same dictionary in binary form.
    private const string Written =
        """
        <?xml version="1.0"?><!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0"><dict><key>id</key><string>é</string><key>on</key><true/><key>n</key><integer>300</integer></dict></plist>
        """;

    private const string Packed =
        "62706C6973743030D3010203040506526964526F6E516E6100E90911012C080F1215171A1B0000000000000101000000" +
        "00000000070000000000000000000000000000001E";

    [Theory]
    [InlineData(false, "id=é on=True n=300")]
    [InlineData(true, "id=é on=True n=300")]
    public void Configuration_is_read_in_text_and_binary_form(bool isPacked, string expected) =>
        Assert.Equal(expected, Read(isPacked ? Convert.FromHexString(Packed) : Encoding.UTF8.GetBytes(Written)));

    [Theory]
    [InlineData("")]
    [InlineData("<plist><array/></plist>")]
    [InlineData("<plist><dict>")]
    [InlineData("bplist00")]
    [InlineData("bplist00 and then forty bytes of something else....")]
    public void Unreadable_configuration_counts_as_empty(string text) => Assert.Equal("", Read(Encoding.UTF8.GetBytes(text)));

    private static string Read(byte[] bytes)
    {
        using var run = FreshRun.Start(new RunOptions { Content = [c => c.Text("List", () => bytes)] });
        return string.Join(' ', PropertyList.Load("List").Select(static entry => $"{entry.Key}={entry.Value}"));
    }
}
