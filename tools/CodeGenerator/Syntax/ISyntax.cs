namespace ZeltFramework.Core.Generator;

/// <summary>A piece of generated text. Its <c>ToString</c> is the text, with every tab, space and line end that belongs to it.</summary>
public interface ISyntax
{
    string? StringValue { get; set; }

    List<ISyntax>? Tree { get; set; }
}

/// <summary>A text that was cut into words, some of which may have been taken out since.</summary>
public interface IRawSyntaxData
{
    string?[]? RawData { get; set; }
}
