/*
 * Walks a folder tree of JSON files, writes them as one JSON object, and generates a C# class that
 * holds the MD5 of that text. Execute starts Join on the root; Join and GetMember then call each
 * other, one folder level per round, until a path has no folder.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Build.Framework;
using Microsoft.Build.Utilities;

/// <summary>Runs in the build: joins the configuration files into one document, nested like their folders, and records its hash.</summary>
public class JoinConfiguration : Task
{
    [Required]
    public string Folder { get; set; }

    [Required]
    public string Document { get; set; }

    [Required]
    public string HashSource { get; set; }

    public override bool Execute()
    {
        var text = Join(Folder);
        Directory.CreateDirectory(Path.GetDirectoryName(Document));
        // Written without a byte order mark, so the hash below covers exactly the bytes of the
        // file.
        File.WriteAllText(Document, text, new UTF8Encoding(false));
        using (var md5 = MD5.Create())
        {
            var hash = string.Concat(md5.ComputeHash(Encoding.UTF8.GetBytes(text)).Select(part => part.ToString("x2")));
            File.WriteAllText(
                HashSource,
                "namespace Palvane.Data.Config;\n\npublic static class ConfigHash\n{\n    public static readonly string HashValue = \""
                    + hash
                    + "\";\n}\n"
            );
        }
        return true;
    }

    private static string Join(string folder)
    {
        // Distinct turns a.json and a folder a into one member. Ordinal order keeps the text, and
        // so the hash, independent of culture and of the order in which files are listed.
        var names = Directory.GetFiles(folder, "*.json").Select(Path.GetFileNameWithoutExtension)
            .Concat(Directory.GetDirectories(folder).Select(Path.GetFileName))
            .Distinct()
            .OrderBy(name => name, StringComparer.Ordinal);
        return "{" + string.Join(",", names.Select(name => "\"" + name + "\":" + GetMember(Path.Combine(folder, name)))) + "}";
    }

    private static string GetMember(string path)
    {
        var file = path + ".json";
        var own = File.Exists(file) ? File.ReadAllText(file, Encoding.UTF8).Trim() : "{}";
        if (!Directory.Exists(path))
            return own;
        var more = Join(path);
        var members = own.Substring(1, own.Length - 2).Trim();
        // If a.json is {"x":1} and folder a has b.json with 2, this gives {"x":1,"b":2}.
        return members.Length == 0 ? more : "{" + members + "," + more.Substring(1);
    }
}
