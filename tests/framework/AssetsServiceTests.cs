using System.Text;
using Framework.Tests.Web;
using Palvane;
using Palvane.Assets;

namespace Framework.Tests;

public sealed class AssetsServiceTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly string _folder = Directory.CreateTempSubdirectory("assets").FullName;
    private FrameworkRun _run;

    public AssetsServiceTests()
    {
        _run = Start();
        var picture = new Texture(2, 3);
        _server.Files["art/flag.png"] = ("image/png", picture.EncodePng());
        _server.Files["art/flag-hd.png"] = ("image/png", new Texture(4, 6).EncodePng());
        _server.Files["art/level"] = ("application/octet-stream", "bundle level one\ncontent"u8.ToArray());
    }

    private static IAssetsService Assets => Core.Assets!;

    public void Dispose()
    {
        _run.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Temporary_file_is_downloaded_once_per_version()
    {
        var url = _server.Address + "art/flag.png?v=3";
        var first = Fetch(url, 2);
        Assert.True(first.IsSuccessful);
        Assert.Equal(
            Path.GetFileNameWithoutExtension(first.DestinationPath),
            Path.GetFileName(AssetsUtility.GetTemporaryCachePathForUrl(url))
        );
        Assert.EndsWith(".png", first.DestinationPath);
        Assert.Equal(first.DestinationPath, Assets.GetCachedTemporaryResourcePath(url));
        Assert.Contains(
            "\"fileVersion\":2,\"mimeType\":\"image/png\",\"fileExtension\":\".png\"",
            File.ReadAllText(Path.ChangeExtension(first.DestinationPath!, ".meta"))
        );

        Assert.Null(Fetch(url, 1).DownloadedFileLocation);
        Assert.Single(_server.Requests);
        Assert.NotNull(Fetch(url, 3).DownloadedFileLocation);
        Assert.Equal(2, _server.Requests.Count);

        Restart(TimeSpan.FromDays(6));
        Assert.True(Assets.IsTemporaryResourceUpToDate(url, 3));
        Restart(TimeSpan.FromDays(8));
        Assert.Null(Assets.GetCachedTemporaryResourcePath(url));
    }

    [Fact]
    public void Same_file_can_be_requested_twice_at_once()
    {
        List<IAssetFileDownloadRequest> done = [];
        for (var i = 0; i < 3; i++)
            Assets.DownloadTemporaryResource(_server.Address + "art/flag.png", 1, null, done.Add, done.Add);
        _run.Await(() => done.Count == 3);

        Assert.All(done, static request => Assert.True(request.IsSuccessful && File.Exists(request.DestinationPath), request.Error));
        Assert.Equal(2, Directory.GetFiles(Folders.Persistent, "*", SearchOption.AllDirectories).Length);
    }

    [Fact]
    public void Failed_download_leaves_no_file()
    {
        var failed = Fetch(_server.Address + "404", 1);

        Assert.Equal((false, AssetsRequestStatusCode.BadWebRequest), (failed.IsSuccessful, failed.StatusCode));
        Assert.Empty(Directory.GetFileSystemEntries(Folders.Persistent));
        Assert.Equal("Request failed during processing.", Fetch("", 1).Error);
        Assert.Contains("Invalid url ``.", _run.Errors);
    }

    [Fact]
    public void Failed_download_does_not_affect_another_one()
    {
        IAssetFileDownloadRequest? late = null;
        Assets.DownloadTemporaryResource(_server.Address + "late", 1, null, done => late = done, done => late = done);
        Fetch(_server.Address + "404", 1);
        _run.Await(() => late is not null);

        Assert.True(late!.IsSuccessful, late.Error);
    }

    [Fact]
    public void Texture_is_loaded_in_the_requested_variant()
    {
        Assert.Throws<ArgumentException>(static () => Assets.LoadTexture("flag"));
        Assets.AddDefaultVariant("hd");
        Assets.AddDefaultVariant("sd");
        var standard = Load("flag", null);
        Assert.Equal((2, 3), (standard.LoadedTexture!.Width, standard.LoadedTexture.Height));
        Assert.Equal(4, Load("flag", "hd").LoadedTexture!.Width);

        Load("flag", null);
        Assert.Equal(2, _server.Requests.Count);
        Restart(TimeSpan.Zero);
        Assert.True(Assets.IsResourceUpToDate("flag", "sd"));
    }

    [Fact]
    public void Loading_a_texture_fails_if_the_file_is_not_an_image()
    {
        var request = Assets.LoadTexture("no picture");
        _run.Await(() => request.IsDone);

        Assert.Equal(
            (false, AssetsRequestStatusCode.ResourceLoadFailed, null),
            (request.IsSuccessful, request.StatusCode, request.LoadedTexture)
        );
    }

    [Fact]
    public void Temporary_file_is_kept_as_long_as_it_is_used()
    {
        var url = _server.Address + "art/flag.png";
        Fetch(url, 1);
        for (var week = 0; week < 3; week++)
        {
            Restart(TimeSpan.FromDays(6));
            Fetch(url, 1);
        }
        // Start again: loading a file from the cache must update its access time, although nothing is downloaded.
        _run.Dispose();
        _run = Start();
        Assert.Single(_server.Requests);
        Assert.True(
            File.GetLastAccessTimeUtc(Assets.GetCachedTemporaryResourcePath(url)!) >= new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc)
        );
    }

    [Fact]
    public void Second_request_does_not_disturb_a_running_download()
    {
        var first = Assets.LoadTexture("slow");
        var second = Assets.LoadTexture("slow");
        Assert.Equal((true, AssetsRequestStatusCode.AlreadyDownloading), (second.IsDone, second.StatusCode));
        Assert.False(first.IsDone);

        var ends = 0;
        first.Finished += _ => ends++;
        Assets.CancelDownload("slow");
        _run.Await(() => !Assets.IsDownloadingResource("slow"));
        Assert.Equal((1, AssetsRequestStatusCode.ClientClosedRequest), (ends, first.StatusCode));
    }

    [Fact]
    public void Bundle_is_loaded_into_memory_once()
    {
        var request = Assets.LoadBundle("level");
        _run.Await(() => request.IsDone);
        Assert.Equal("content", Encoding.UTF8.GetString(request.Bundle!.Content));

        Assert.Same(request.Bundle, Assets.LoadBundle("level").Bundle);
        request.Bundle.Unload();
        Assert.Empty(AssetBundle.Loaded);
        Assert.True(Assets.IsBundleUpToDate("level"));
        Assets.DeleteCachedBundle("level");
        Assert.False(Assets.IsBundleUpToDate("level"));
    }

    [Theory]
    [InlineData("", 371857150)]
    [InlineData("\0rest", 371857150)]
    public void Hashes_of_names_never_change(string text, int hash) => Assert.Equal(hash, AssetsUtility.GetTextHash(text));

    [Fact]
    public void File_names_cannot_escape_the_cache_folder() => Assert.Throws<ArgumentException>(static () => AssetsUtility.GetFilePathInCache("/a/../../b"));

    [Theory]
    [InlineData("/../../../diary.txt", "diary.txt", true)]
    [InlineData(".mp4", "files/AssetBundles/old.mp4", false)]
    [InlineData("", "files/AssetBundles/old", false)]
    public void Clean_up_deletes_only_files_inside_the_cache(string extension, string path, bool staysThere)
    {
        var file = Path.Combine(_folder, path);
        Directory.CreateDirectory(Path.Combine(Folders.Persistent, "AssetBundles"));
        File.WriteAllText(file, "content");
        File.WriteAllText(
            Path.Combine(Folders.Persistent, "AssetBundles", "old.meta"),
            $$"""{"fileVersion":1,"fileExtension":"{{extension}}"}""");
        Restart(TimeSpan.Zero);
        Assert.Equal(staysThere, File.Exists(file));
    }

    private FrameworkRun Start() =>
        new(
            $$$"""
            {"CoreAssets":{"serverConfig":{"url":"{{{_server.Address}}}"},"resources":[
            {"identifier":"flag","variants":[{"identifier":"sd","serverRelativePath":"/art/flag.png"},{"identifier":"hd","serverRelativePath":"art/flag-hd.png"}]},
            {"identifier":"slow","defaultVariant":{"serverRelativePath":"silent"}},
            {"identifier":"no picture","defaultVariant":{"serverRelativePath":"text"}},
            {"identifier":"level","defaultVariant":{"serverRelativePath":"art/level","resourceName":"level one"} } ] } }
            """,
            folder: _folder
        );

    private void Restart(TimeSpan unusedFor)
    {
        _run.Dispose();
        // The run's clock always starts at this date.
        var lastUse = new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc) - unusedFor;
        foreach (var file in Directory.GetFiles(_folder, "*", SearchOption.AllDirectories))
            File.SetLastAccessTimeUtc(file, lastUse);
        _run = Start();
    }

    private ITextureRequest Load(string resource, string? variant)
    {
        var request = Assets.LoadTexture(resource, variant);
        _run.Await(() => request.IsDone);
        Assert.True(request.IsSuccessful, request.Error);
        return request;
    }

    private IAssetFileDownloadRequest Fetch(string url, uint version)
    {
        IAssetFileDownloadRequest? result = null;
        Assets.DownloadTemporaryResource(url, version, null, done => result = done, done => result = done);
        _run.Await(() => result is not null);
        return result!;
    }
}
