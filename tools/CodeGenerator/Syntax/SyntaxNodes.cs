namespace ZeltFramework.Core.Generator;

public class SyntaxNode : ISyntax
{
    public virtual string? StringValue { get; set; }

    public List<ISyntax>? Tree { get; set; } = new(8);

    public override string ToString() => StringValue ?? "";
}

/// <summary>Ends a line; on a line of its own, an empty one. Generated lines end with a carriage return alone.</summary>
public sealed class ParagraphSyntax : SyntaxNode
{
    public ParagraphSyntax() => StringValue = CParse.Paragraph;
}

/// <summary>A piece of a line.</summary>
public sealed class SimpleSyntax(string? data = null) : SyntaxNode
{
    public string? Data = data;

    public override string ToString() => Data ?? "";
}

public sealed class NameSpaceSyntax(string? name = null) : SyntaxNode
{
    public string? Name = name;

    public override string? StringValue { get; set; } = CParse.Namespace;

    public override string ToString() => $"{StringValue} {Name}\r";
}

/// <param name="paragraphAfter">Empty lines behind it.</param>
public sealed class UsingSyntax(string name, int paragraphAfter = 0) : SyntaxNode
{
    private readonly int paragraphCount = 1 + paragraphAfter;

    public string Name = name;

    public override string? StringValue { get; set; } = CParse.Using;

    public override string ToString() => $"{StringValue} {Name};{new string('\r', paragraphCount)}";
}

public sealed class FieldMember : SyntaxNode, IRawSyntaxData
{
    public FieldMember(string? type = null) => StringValue = type;

    public string?[]? RawData { get; set; }
}

/// <summary>
/// Its children, one behind the other. It can take its place in another tree first and be filled later: texts are made at the end.
/// </summary>
public sealed class TreeSyntaxNode : ISyntax, IRawSyntaxData
{
    public string? StringValue { get; set; } = "MainTree";

    public List<ISyntax>? Tree { get; set; } = [];

    public string?[]? RawData { get; set; }

    public void Add(ISyntax syntax) => Tree!.Add(syntax);

    public override string ToString() => string.Concat(Tree!);
}

public sealed class EmptySpaceSyntax : ISyntax
{
    public string? StringValue { get; set; } = CParse.Space;

    public List<ISyntax>? Tree { get; set; } = [];

    public override string ToString() => StringValue ?? "";
}

public sealed class ReturnSyntax : ISyntax
{
    public string? StringValue { get; set; }

    public List<ISyntax>? Tree { get; set; }

    public override string ToString() => "return;\r";
}

/// <summary>The tabs at the start of a line.</summary>
public sealed class TabSpaceSyntax(int tabCount = 1) : ISyntax
{
    public int TabCount = tabCount;

    public string? StringValue { get; set; }

    public List<ISyntax>? Tree { get; set; }

    public override string ToString() => StringValue = CParse.Tabs(TabCount);
}

public sealed class TypeSyntax : ISyntax
{
    public string? StringValue { get; set; }

    public List<ISyntax>? Tree { get; set; }

    public override string ToString() => StringValue ?? "";
}

public sealed class LeftScopeSyntax(int tabSpace = 0, bool isWithoutParagraph = false) : ISyntax
{
    public bool IsWithoutParagraph = isWithoutParagraph;

    public List<ISyntax>? Tree { get; set; } = [];

    public string? StringValue { get; set; } = CParse.Tabs(tabSpace) + CParse.LeftScope;

    public override string ToString() => IsWithoutParagraph ? StringValue ?? "" : StringValue + CParse.Paragraph;
}

public sealed class RightScopeSyntax(int tabSpace = 0) : ISyntax
{
    public bool IsCommaNeeded;

    /// <param name="tabSpace">Tabs before the brace.</param>
    /// <param name="isClosed">A semicolon ends it; else a comma.</param>
    public RightScopeSyntax(int tabSpace, bool isClosed) : this(tabSpace) => StringValue += isClosed ? CParse.Semicolon : CParse.Comma;

    public List<ISyntax>? Tree { get; set; } = [];

    public string? StringValue { get; set; } = CParse.Tabs(tabSpace) + CParse.RightScope;

    public override string ToString() => StringValue + (IsCommaNeeded ? CParse.Comma : "") + CParse.Paragraph;
}

public sealed class SyntaxClassDeclaration : ISyntax
{
    public string? Type;
    public int TabSpace;

    public string? StringValue { get; set; } = CParse.Class;

    public List<ISyntax>? Tree { get; set; } = [];

    public List<ISyntax> Modificators { get; } = [];

    /// <summary>Does nothing: <see cref="TabSpace"/> alone says where the line begins.</summary>
    public void AddTabulation(int tab)
    {
    }

    public override string ToString() =>
        $"{CParse.Tabs(TabSpace)}{string.Concat(Modificators.Select(item => $"{item} "))}{StringValue} {Type}\r";
}

/// <summary>One whole line.</summary>
public sealed class TabSimpleSyntax(int tab, string? data) : ISyntax
{
    public string? StringValue { get; set; } = data;

    public List<ISyntax>? Tree { get; set; }

    public override string ToString() => CParse.Tabs(tab) + StringValue + CParse.Paragraph;
}

/// <summary>A line made of pieces.</summary>
/// <param name="tree">Kept, not copied: what is added to the list later is part of the text.</param>
public sealed class CompositeSyntax(List<ISyntax> tree) : ISyntax
{
    public CompositeSyntax(ISyntax syntax, params ISyntax[] syntaxes) : this([syntax, .. syntaxes])
    {
    }

    public string? StringValue { get; set; } = "";

    public List<ISyntax>? Tree { get; set; } = tree;

    public override string ToString() => string.Concat(Tree!);
}

public sealed class SpaceSyntax : ISyntax
{
    public string? StringValue { get; set; } = CParse.Space;

    public List<ISyntax>? Tree { get; set; }

    public override string ToString() => StringValue ?? "";
}

public sealed class ModificatorSyntax(string? stringValue = null) : ISyntax
{
    public string? StringValue { get; set; } = stringValue;

    public List<ISyntax>? Tree { get; set; }

    public override string ToString() => StringValue + CParse.Space;
}
